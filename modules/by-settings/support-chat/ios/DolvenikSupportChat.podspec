Pod::Spec.new do |s|
  s.name           = 'DolvenikSupportChat'
  s.version        = '1.0.0'
  s.summary        = "The support chat on the vendor's SDK"
  s.license        = 'UNLICENSED'
  s.author         = 'Kumra'
  s.homepage       = 'https://dolvenik.example'
  s.platforms      = { :ios => '16.4' }
  s.swift_version  = '5.9'
  s.source         = { git: '' }
  s.static_framework = true

  s.dependency 'ExpoModulesCore'
  s.dependency 'WebimMobileSDK', '4.0.0'

  s.source_files = '*.swift'
  s.pod_target_xcconfig = { 'DEFINES_MODULE' => 'YES' }
end

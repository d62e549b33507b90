/**
 * Makes the iOS app check the server at one fixed address against the certificate from the
 * settings. While the native project is generated, the plugin puts a call before the launch line
 * of the app delegate and appends the Swift function to the file. When the app starts, that
 * function adds a challenge method to React Native's request handler class. Other hosts get the
 * default handling, and a failed check cancels the challenge.
 */
const { withAppDelegate } = require('expo/config-plugins');
const { HYL_ADDRESS, hylCertificate } = require('./hylCertificate');
const replaceOnce = require('./replaceOnce');

/**
 * Serves as the call, as the head of the Swift function and as the mark of a file that already has
 * both.
 */
const CALL = 'trustHylGateways()';
const LAUNCH = 'let delegate = ReactNativeDelegate()';

// React Native's URL session delegate doesn't handle the authentication challenge of a server, so this adds the method.
const trustInSwift = (certificate) => `
private func ${CALL} {
  typealias Completion = @convention(block) (URLSession.AuthChallengeDisposition, URLCredential?) -> Void
  guard let handler = NSClassFromString("RCTHTTPRequestHandler"),
    let bytes = Data(base64Encoded: "${certificate.raw.toString('base64')}"),
    let anchor = SecCertificateCreateWithData(nil, bytes as CFData)
  else { return }

  let answer: @convention(block) (AnyObject, URLSession, URLAuthenticationChallenge, @escaping Completion) -> Void = {
    _, _, challenge, complete in
    guard challenge.protectionSpace.host == "${HYL_ADDRESS}", let trust = challenge.protectionSpace.serverTrust
    else { return complete(.performDefaultHandling, nil) }

    SecTrustSetAnchorCertificates(trust, [anchor] as CFArray)
    if SecTrustEvaluateWithError(trust, nil) {
      complete(.useCredential, URLCredential(trust: trust))
    } else {
      complete(.cancelAuthenticationChallenge, nil)
    }
  }
  let selector = NSSelectorFromString("URLSession:didReceiveChallenge:completionHandler:")
  class_addMethod(handler, selector, imp_implementationWithBlock(answer), "v@:@@@?")
}
`;

// iOS trusts the certificate of the HYL gateways only at their fixed address. `withNetworkSecurity` does so for
// Android.
module.exports = (config) =>
  withAppDelegate(config, (project) => {
    const certificate = hylCertificate();
    const { contents } = project.modResults;
    // Without a certificate the app delegate stays unchanged. If the file already holds the call,
    // a further run adds nothing, as a second copy of the function wouldn't compile.
    if (certificate && !contents.includes(CALL)) {
      project.modResults.contents = replaceOnce(contents, LAUNCH, `${CALL}\n    ${LAUNCH}`) + trustInSwift(certificate);
    }
    return project;
  });

namespace Murvel.Server.Support;

/// <summary>Asks a provider of accounts whether a caller holds the account that they name.</summary>
public interface ISignInVerifier
{
    /// <summary>Fails with any exception if the provider can't be asked now.</summary>
    Task<bool> VerifyAsync(SignInProof proof, CancellationToken late);
}

/// <summary>What a client has got from the provider.</summary>
/// <param name="Key">A code, a token or a signature.</param>
/// <param name="Salt">This and the rest are signed along with the account, where the provider signs.</param>
public sealed record SignInProof(string SocialUid, string Key, string Salt, string Timestamp, string PublicKeyUrl);

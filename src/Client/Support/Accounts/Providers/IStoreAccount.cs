namespace Murvel.Client.Support;

/// <summary>The sign-in with the account of a store. It may answer on any thread, or never if the player leaves its window.</summary>
public interface IStoreAccount
{
    /// <summary>The reason when the player has closed the window.</summary>
    const string Canceled = "user canceled login";

    /// <param name="onEnd">Gets none if the player agrees, else <see cref="Canceled"/> or the error.</param>
    void Authorize(Action<string?> onEnd);

    void GetToken(Action<StoreAnswer<string>> onEnd);

    void GetProfile(Action<StoreAnswer<UserInfo>> onEnd);

    void SignOut(Action<bool> onEnd);
}

/// <param name="Value">None on failure.</param>
/// <param name="Error">The store's text on failure.</param>
public readonly record struct StoreAnswer<T>(T? Value, string? Error = null)
    where T : class;

public sealed record UserInfo(string Id, string Name, string Email)
{
    /// <summary>For logs, which are no place for a name and an address.</summary>
    public override string ToString() => "id:" + Id;
}

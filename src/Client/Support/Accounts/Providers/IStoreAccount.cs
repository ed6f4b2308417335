namespace Murvel.Client.Support;

/// <summary>The sign-in with the account of a store. It may answer on any thread, or never if the player leaves its window.</summary>
public interface IStoreAccount
{
    /// <summary>The reason when the player has closed the window.</summary>
    const string Canceled = "user canceled login";

    /// <param name="onEnd">Gets none if the player agrees, else <see cref="Canceled"/> or the error.</param>
    void Authorize(Action<string?> onEnd);

    /// <param name="onEnd">Gets none on failure.</param>
    void GetToken(Action<string?> onEnd);

    /// <param name="onEnd">Gets none on failure.</param>
    void GetProfile(Action<UserInfo?> onEnd);

    void SignOut(Action<bool> onEnd);
}

public sealed record UserInfo(string Id, string Name, string Email)
{
    /// <summary>For logs.</summary>
    public override string ToString() => "id:" + Id;
}

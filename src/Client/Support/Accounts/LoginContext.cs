namespace Murvel.Client.Support;

/// <summary>An alert that leads to a login.</summary>
public sealed class LoginContext(Action<bool> onLogin) : AlertContext
{
    /// <summary>To be called when that login is over.</summary>
    public Action<bool> OnLogin { get; } = onLogin;
}

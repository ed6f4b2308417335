namespace Murvel.Server.Core;

/// <summary>Refuses a command; the client receives the message as the reply's "error".</summary>
public sealed class CommandException(string message) : Exception(message)
{
    /// <summary>The client ends its session when it reads this.</summary>
    public const string SessionExpired = "session expire";

    /// <summary>The account was deleted: the client forgets its progress, too.</summary>
    public const string UserRemoved = "user removed";

    /// <summary>The operator keeps the player out.</summary>
    public const string UserBanned = "user banned";

    /// <summary>The disk is kept for those who play here already.</summary>
    public const string NoRoom = "no room for new players";

    /// <summary>There is no such thing.</summary>
    public const string Missing = "missing";
}

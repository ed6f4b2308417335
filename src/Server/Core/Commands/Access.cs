namespace Murvel.Server.Core;

/// <summary>What a caller has to show for a command.</summary>
public enum Access
{
    /// <summary>The account's key, and the token of its current session: two devices can't both play one progress.</summary>
    Session,

    /// <summary>As <see cref="Session"/>; a key that was given for a look at the progress will do, too.</summary>
    Look,

    /// <summary>The account's key.</summary>
    Account,

    /// <summary>Nothing.</summary>
    Open,
}

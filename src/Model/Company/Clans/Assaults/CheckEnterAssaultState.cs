namespace Murvel.Model.Company;

/// <summary>Whether the player may enter an assault, or why not.</summary>
public enum CheckEnterAssaultState
{
    Ok,
    AssaultNotFound,

    /// <summary>The player joined the clan after the assault began.</summary>
    NewMember,
    AlreadyAttacked,

    /// <summary>Another member is attacking now.</summary>
    AttackInProgress,
}

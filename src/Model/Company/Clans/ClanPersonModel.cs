/*
 * Holds what members and candidates have in common, read from and written to the data object they
 * were built on. The role is stored there as a number and cast without a check.
 */
using Murvel.Shared.Data;

namespace Murvel.Model.Company;

/// <summary>A member of a clan, or somebody who asks to be one.</summary>
public abstract class ClanPersonModel(ClanPersonData data)
{
    public string Name => data.UserName.Value ?? string.Empty;

    public int Level => data.Level;

    public bool IsVip => data.IsVip;

    public ClanRole Role => (ClanRole)data.Role;

    public void ChangeRole(ClanRole role) => data.Role = (int)role;

    /// <summary>
    /// A role without a case here throws, so a new ClanRole value needs its own term.
    /// </summary>
    public string GetRoleTerm() => Role switch
    {
        ClanRole.Unknown => string.Empty,
        ClanRole.Candidate => "ui_clan_person_alliance_candidate",
        ClanRole.Member => "ui_clan_person_alliance_member",
        ClanRole.Leader => "ui_clan_person_alliance_leader",
        var role => throw new ArgumentOutOfRangeException(nameof(Role), role, null),
    };
}

/*
 * Holds the clan models and the replay model, all filled by the constructor; AddExp adds
 * ClanBuildingPassiveBonuses.ExpMod to its multiplier.
 */
using Murvel.Model.Company;

namespace Murvel.Model.Core;

/// <content>The player's share in a clan.</content>
public sealed partial class Player
{
    public ClanBuildingPassiveBonuses ClanBuildingPassiveBonuses { get; }

    public ClanPlayerModel Clan { get; }

    public ClanPvPModel ClanPvP { get; }

    public BuilderRequestStashSystemModel RequestStashSystem { get; }

    public ReplayModel Replay { get; }
}

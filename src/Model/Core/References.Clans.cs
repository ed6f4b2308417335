/*
 * Loads the records for clans, their builder and their fights, and the tables of building bonuses,
 * defence slots and traps, on first read. The three system properties turn a whole node into one
 * record; the others make a record for each id.
 */
using Murvel.Model.Company;
using Murvel.Model.Home;

namespace Murvel.Model.Core;

/// <content>Clans, their base and their assaults.</content>
public sealed partial class References
{
    public ClanSystemDescription ClanSystemDescription => field ??= Record<ClanSystemDescription>("clans_system");

    public ClanBuilderDescription ClanBuilderDescription => field ??= Record<ClanBuilderDescription>("clan_builder");

    public ClanPvPDescription ClanPvPDescription => field ??= Record<ClanPvPDescription>("clan_pvp");

    public Descriptions<BuildingActiveBonusDescription> BuildingActiveBonusDescriptions =>
        field ??= CreateDescriptions<BuildingActiveBonusDescription>("building_active_bonuses");

    public Descriptions<BuildingPassiveBonusDescription> BuildingPassiveBonusDescriptions =>
        field ??= CreateDescriptions<BuildingPassiveBonusDescription>("building_passive_bonuses");

    public Descriptions<BuildingDefenceSlotDescription> BuildingDefenceSlotDescriptions =>
        field ??= CreateDescriptions<BuildingDefenceSlotDescription>("building_defence_slots");

    /// <summary>
    /// The only table here whose entries name their class through "type", so one table can mix
    /// different kinds of bonus. A kind must be registered with ModelFactoryManager to be built.
    /// </summary>
    public Descriptions<BuildingGlobalDefenceBonusDescription> BuildingGlobalDefenceBonusDescriptions =>
        field ??= CreateTypedDescriptions<BuildingGlobalDefenceBonusDescription>("building_global_defence_bonuses");

    public Descriptions<TrapDescription> Traps => field ??= CreateDescriptions<TrapDescription>("traps");
}

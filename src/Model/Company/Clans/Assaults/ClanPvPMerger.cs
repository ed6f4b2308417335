/*
 * Applies the server's picture of a base to a local location: buildings first, then the mask of
 * cells without decor, then the attackers who fell. The server's index goes both into the check
 * whether a standing building can stay and, as the reference tag, into a newly placed one.
 */
using Murvel.Model.Characters;
using Murvel.Model.Core;
using Murvel.Model.Home;
using Murvel.Model.Places;
using Murvel.Shared.Network.Clans.PvP;
using Wire = Murvel.Shared.Network.Clans.Building;

namespace Murvel.Model.Company;

/// <summary>Makes a location look and fight like the base that the player's clan assaults.</summary>
public sealed class ClanPvPMerger(LocationModel location, World world) : ClanMergerBase(location, world)
{
    public void MergeServerState(LocationPvPData locationData)
    {
        foreach (var (_, building) in locationData.Buildings ?? [])
            MergeServerBuildingState(building);
        // Comes after the buildings, since moving one also updates the grid's cells without decor.
        if (locationData.CellsWithoutDecors is { } mask)
            Builder.Grid.ApplyCellsWithoutDecorMask(mask, revision: 0);
        foreach (var (_, attacker) in locationData.Attackers ?? [])
            MergeAttacker(attacker);
    }

    public void MergeServerBuildingState(BuildingPvPData state)
    {
        var description = References.Buildings.GetValueOrDefault(state.Id ?? "");
        // Called even when the description is unknown; in that case nothing is placed afterwards.
        var building = KeepIfItCanBecome(state.Index, description);
        if (description is null)
            return;

        // A kept building isn't placed again. If it has to move, MergeClanBuilding does that, and
        // only for a ClanBuildingModel.
        building ??= Builder.SetBuilding(new BuilderGridPosition(state.X, state.Y), state.RotationIndex, description, genReferenceTag: state.Index);
        if (building is ClanBuildingModel clanBuilding)
            MergeClanBuilding(clanBuilding, state);
    }

    public void MergeClanBuilding(ClanBuildingModel building, BuildingPvPData state)
    {
        var cell = new BuilderGridPosition(state.X, state.Y);
        // A building that is already on this cell with this rotation is neither moved nor has its
        // decor cells updated.
        if (!Stands(building, cell, state.RotationIndex))
        {
            Builder.TranslateBuilding(CellOf(building), cell, state.RotationIndex);
            MergeBuildingCellsWithoutDecor(building);
        }

        building.IsDragboxStolen = state.IsDragboxStolen;
        foreach (var (slotId, moduleId) in state.Modules ?? [])
            PutModule(building, slotId, moduleId);
        MergeDefenceSlots(building, state.DefenceSlots);
    }

    public void MergeBuildingCellsWithoutDecor(ClanBuildingModel building) => Builder.Grid.UpdateBuildingCellsWithoutDecor(building);

    /// <summary>Members who attacked before leave a trace only if they fell.</summary>
    public void MergeAttacker(Wire.CharacterData attacker)
    {
        if (attacker.IsKilled)
            CreateCorpse(attacker);
    }

    public void CreateCorpse(Wire.CharacterData member)
    {
        // Keeps a repeated merge from adding a second corpse for the same member.
        if (Location.Characters.GetValues().Any(character => character.MemberUid == member.MemberUid))
            return;

        var settings = new CharacterSettings
        {
            Description = References.Avatars[References.ClanPvPDescription.DefenceSlot.AvatarId],
            TsNow = World.TsNow.Now,
            Position = PositionOf(member),
            Name = member.Name,
            MemberUid = member.MemberUid,
            LootDroppingSuppression = true,
            InitialPlaceToLocation = true,
        };
        // The avatar is created with loot dropping suppressed in its settings, then killed, and
        // given the member's equipment last.
        var corpse = Location.Characters.CreateAvatar(settings);
        corpse.Stats.Health.Kill();
        MergeInventory(corpse.Equip, member);
    }
}

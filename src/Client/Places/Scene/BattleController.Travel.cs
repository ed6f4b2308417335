using System.Numerics;
using Murvel.Client.Characters;
using Murvel.Client.Pets;
using Murvel.Model.Core;
using Murvel.Model.Home;
using Murvel.Model.Places;
using Murvel.Model.Story;
using Murvel.Platform.Stages;
using Murvel.Platform.Templates;

namespace Murvel.Client.Places;

/// <content>The ways out of the scene, and what it passes on between the models.</content>
public sealed partial class BattleController
{
    /// <summary>Cells of the builder's grid.</summary>
    private const int ArrivalReach = 6;
    private const string NoEntrance = "BattleController: failed to find entrance for player ";

    /// <summary>Where the player arrived; chosen once the location is built.</summary>
    [NotAuthored] public LocationEntrance PlayerLocationEntrance { get; private set; } = null!;

    /// <summary>Takes a route at once; checking it and paying for it are left to the caller.</summary>
    public void ChangeLocation(NavigationMapRouteDescription route)
    {
        if (!Location.Description.Global || route.Location.Coords is null)
        {
            CleanUpOnLeave();
            World.Tutorial.UpdateOnEnterGlobalMap();
            if (Manager.Settings.Development.WorldMap && !route.Entrance.IsTeleport && !Player.NavigationMap.IsCurrentlyAt(route.Location))
                Manager.NavigationMapManager.LoadScene(isGlobalMap: true);
            else
                Player.NavigationMap.ChangeLocation(route);
        }
        else if (LocationController.TryGetEntrance(route.Entrance, out var entrance))
        {
            World.GlobalMapMovement.SetCustomEntranceId(route.Entrance);
            TeleportController.ApplyTeleportation(
                PlayerCharacter, Manager.PathfindingManager.SnapOnNavMesh(FindArrivalPlace(entrance), onlyY: true));
            Player.Character.SetRotation(entrance.Rotation);
            BattleUiController.Container.DpadController.Supress();
        }
        else
        {
            Stage.Log.Error($"{NoEntrance}{route.Entrance.Id}. Do nothing until fix", this);
        }
    }

    /// <summary>Of the open exits that lead no deeper, the nearest to where the player came in.</summary>
    public bool TryGetClosestLocationExit(out Vector3 position)
    {
        var movement = World.GlobalMapMovement;
        var from = LocationController.TryGetEntrance(movement.Entrance, out var entrance) ? entrance.Position : Player.Character.Position;
        var closest = LocationController.Routes.Where(exit => exit.GetLevel() <= movement.CurrentLevel && !exit.IsClosed())
            .MinBy(exit => Vector3.DistanceSquared(exit.Transform.Position, from));
        position = closest?.Transform.Position ?? default;
        return closest is not null;
    }

    /// <summary>Where something has been built at home in the meantime, one arrives on the nearest free ground beside it.</summary>
    public Vector3 FindArrivalPlace(LocationEntrance entrance)
    {
        var (description, grid) = (Location.Description, Location.Builder.Grid);
        var wanted = description.GetBuilderGridPosition(entrance.Position);
        if (!IsHome || grid.IsEmpty(wanted))
            return entrance.Position;

        var (nearest, distance) = (entrance.Position, float.MaxValue);
        foreach (var cell in new BuilderGridRect(wanted, 1, 1).Grow(ArrivalReach))
        {
            var place = description.GetBuilderWorldPosition(cell, 1, 1, 0.5f, 0.5f, entrance.Position.Y);
            if (grid.IsEmpty(cell) && Vector3.Distance(place, entrance.Position) is var way && way < distance)
                (nearest, distance) = (place, way);
        }

        return nearest;
    }

    private LocationEntrance ChooseEntrance()
    {
        var wanted = Player.CanyonChallengeModel.ShouldSpawnInsideLocation
            ? World.References.CanyonChallengeDescription.AltarEntrance
            : World.GlobalMapMovement.Entrance;
        if (LocationController.TryGetEntrance(wanted, out var entrance))
            return entrance;

        var others = LocationController.Entrances;
        if (others.Count == 0)
            throw new InvalidOperationException(NoEntrance + wanted?.Id);

        Stage.Log.Error($"{NoEntrance}{wanted?.Id}. Using random entrance.", this);
        return others[Stage.Random.Range(0, others.Count)];
    }

    private void RelayInteraction(CharacterCommandTarget command)
    {
        if (command is UseEntryCharacterCommandTarget { Target.UseTargetId: { } id })
            World.WorldEventBus.SendInteract(id);
    }

    private void CleanUpOnLeave()
    {
        // A safe that is carried out of the gate is stolen; the player can't take it along.
        if (Location.IsEnemyClanBase && !Player.Character.IsDead && PlayerCharacter.HandledDragbox?.DragboxModel is { } safe)
            Manager.ClanPvPManager.RegisterDragboxSteal(Location, safe);
        PlayerCharacter.DropDragbox();
        Manager.BehaviorDesignerManager.UpdatePoolParameters();

        PetController.LeaveLocation();
        Player.Character.LeaveLocation();
        FinishRaid();
        DetachBattleSystems();
    }

    /// <summary>Other locations are left, too, one of them on the way to the raid.</summary>
    private void FinishRaid()
    {
        if (Location.IsEnemyClanBase)
            Manager.ClanPvPManager.FinishMyAssault();
    }

    private void HandleLevelChanged(int oldLevel, int newLevel)
    {
        Player.Pets.Pets.UpdateAllPetsLevels();
        Manager.AnalyticsManager.HeroLevelUp(oldLevel, newLevel);
    }
}

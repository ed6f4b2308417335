using System.Numerics;
using Murvel.Client.Characters;
using Murvel.Client.Places;
using Murvel.Client.Shop;
using Murvel.Model.Characters;
using Murvel.Model.Core;
using Murvel.Platform.Input;
using Murvel.Platform.Mathematics;
using Murvel.Platform.Stages;
using Murvel.Shared.Extensions;

namespace Murvel.Playing;

/// <content>Moves in a location.</content>
public sealed partial class PlaySession
{
    private static readonly (Key Key, Vector2 OnScreen)[] WalkKeys =
        [(Key.W, Vector2.UnitY), (Key.S, -Vector2.UnitY), (Key.D, Vector2.UnitX), (Key.A, -Vector2.UnitX)];

    public PlayerTargetDetection Targets => Battle.PlayerController.TargetDetection;

    /// <summary>Walks there with the four keys, along the way that a person would see.</summary>
    public PlaySession WalkTo(Vector3 goal, float within = 1, double seconds = 60)
    {
        var (before, sidesteps) = (Character.Position, 0);
        for (var frame = 1; !Character.Position.IsInRangeXZ(goal, within); frame++)
        {
            if (frame * FrameTime > seconds)
                throw Failure($"The player is at {Character.Position} and doesn't reach {goal}; window: {TopWindow?.DialogId}.");
            var way = WayTo(goal);
            Steer(way).Frames();
            if (frame % 30 != 0)
                continue;
            CloseOffer();

            // Eight directions can lead straight against an edge. A person would step aside, and another way each time.
            if (Character.Position.IsInRangeXZ(before, 0.3f))
                Steer(Vector3.Transform(way, Angles.FromEuler(0, 70 + 110 * sidesteps++, 0))).Frames(8);
            before = Character.Position;
        }

        return Steer(Vector3.Zero).Frames(2);
    }

    /// <summary>From the player to the next corner of the way there; that of the line on the ground, if it leads to the same goal.</summary>
    public Vector3 WayTo(Vector3 goal)
    {
        var line = BattleUi.TutorialUi.Compass;
        var corners = line.IsShown && line.Way[0].IsInRangeXZ(goal, 1) ? line.Way.Reverse() : Game.PathfindingManager.CalculatePathNoAllocExpensive(Character.Position, Game.PathfindingManager.SnapOnNavMesh(goal));
        return corners.Where(corner => !corner.IsInRangeXZ(Character.Position, 0.4f)).Append(goal).First() - Character.Position;
    }

    /// <summary>Holds those of the four keys that lead most nearly in a direction of the world; zero lets go of all.</summary>
    public PlaySession Steer(Vector3 direction)
    {
        var camera = Battle.CameraSystemController.Transform;
        var onScreen = new Vector2(
            Vector2.Dot(direction.xz(), Vector2.Normalize(camera.Right.xz())),
            Vector2.Dot(direction.xz(), Vector2.Normalize(camera.Forward.xz())));
        foreach (var (key, way) in WalkKeys)
        {
            var down = Vector2.Dot(way, onScreen) > 0.38f * onScreen.Length();
            if (down != Stage.Input.Held(key))
                Stage.Input.Feed(key, down);
        }

        return this;
    }

    /// <summary>Winds the time of day forward to an hour.</summary>
    public PlaySession AtHour(float hour)
    {
        var hours = DayNightTimeModel.Clamp24Hours(hour - Player.DayNightTime.CurrentTime);
        Player.DayNightTime.AddTime(hours / DayNightTimeModel.HoursPerDay * DayNightTimeModel.SecondsPerDay);
        return Frames();
    }

    /// <summary>Saves the walk: puts the player on the nearest walkable ground.</summary>
    public PlaySession PutAt(Vector3 place)
    {
        Character.Teleport(Game.PathfindingManager.SnapOnNavMesh(place));
        return Frames(3);
    }

    /// <summary>Puts the player beside something, so that it is what the use button acts on.</summary>
    public PlaySession StandAt(IUseTargetController target)
    {
        CloseOffer();
        for (var yaw = 0; yaw < 720 && Targets.UseTarget != target; yaw += 45)
        {
            var from = target.GetOrigin().Position + Vector3.Transform(3 * Vector3.UnitZ, Angles.FromEuler(0, yaw, 0));
            PutAt(target.EntryPointContainer!.GetInteractionPoint(from));
            // A twig may lie before it, which has to be picked up first.
            if (yaw >= 360 && Targets.UseTarget is LocationResourceController twig && twig != target)
                Press(Key.E).Pass(1.5);
            CloseOffer();
        }

        return Targets.UseTarget == target ? this : throw Failure(
            $"{target.UseTargetId} is never the target; {Targets.UseTarget?.UseTargetId} is.");
    }

    /// <summary>The nearest thing of a class that can be used.</summary>
    public T Nearest<T>(Func<T, bool>? fits = null) where T : class, IUseTargetController =>
        All<T>().Where(thing => thing.CheckUse() && fits?.Invoke(thing) != false)
            .MinBy(thing => Vector3.Distance(thing.GetOrigin().Position, Character.Position))
        ?? throw Failure($"There is no such {typeof(T).Name}.");

    /// <summary>Puts a new creature on the ground, at an offset from the player.</summary>
    /// <param name="place">What ends the name of the behaviour that its kind has somewhere, such as "_meadow".</param>
    public GameCharacterController Spawn(string avatarId, Vector3 offset, int level = 1, int rank = 1, string place = "")
    {
        Game.Scope.Enter();
        var creature = Battle.Location.Characters.CreateAvatar(new CharacterSettings
        {
            Description = References.Avatars[avatarId],
            InitialPlaceToLocation = true,
            TsNow = Game.TsNow.Now,
            Position = Game.PathfindingManager.SnapOnNavMesh(Character.Position + offset),
            InitialLevel = level,
            InitialRank = rank,
            CustomBehaviour = place == "" ? null : References.Behaviours[References.Avatars[avatarId].Behaviour!.Id + place],
        })!;
        Frames();
        return Battle.Characters[creature];
    }

    /// <summary>Takes a route, such as "home_to_field", from anywhere and whether it is open or not.</summary>
    public PlaySession Travel(string routeId)
    {
        Game.Scope.Enter();
        Battle.ChangeLocation(References.NavigationMapRoutes[routeId]);
        return UntilPlaying();
    }

    /// <summary>One may open on the way, and nothing can be used until it is closed.</summary>
    private void CloseOffer()
    {
        if (TopWindow is not ShopV2OfferPackDialog offer)
            return;
        offer.Hide();
        Frames(3);
    }
}

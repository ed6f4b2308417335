using System.Numerics;
using Murvel.Client.Places;
using Murvel.Model.Home;
using Murvel.Model.Places;
using Murvel.Shared.Extensions;

namespace Murvel.Client.Home;

/// <summary>
/// Wears paths into the grass, from each building that is worked or lived in to the nearest bare ground or to another building. They are
/// only seen. The grass grows back while the player is away.
/// </summary>
public sealed class BuilderPaths : BattleBehaviour
{
    /// <summary>Metres. Nobody walks further through the grass without a reason.</summary>
    private const float Longest = 14;

    /// <summary>Metres between two looks at the ground, and looks in a circle.</summary>
    private const float Step = 1;
    private const int Directions = 20;

    /// <summary>Of its length, by which a path bends.</summary>
    private const float Bend = 0.16f;

    private readonly Terrain _terrain;
    private readonly List<Vector2> _joined = [];

    public BuilderPaths(BattleController battle, Terrain terrain)
        : base(battle)
    {
        _terrain = terrain;
        var builder = battle.Location.Builder;
        Listen(builder, nameof(builder.OnAddBuildingAfterGridUpdate), Join);
        Listen(builder, nameof(builder.OnMoveBuilding), (BuildingModel building, BuilderGridPosition _, int _) => Join(building));
        foreach (var building in battle.Location.Buildings.Values.OrderBy(static building => building.Position.LengthSquared()))
            Join(building);
    }

    private static bool IsVisited(BuildingModel building)
    {
        building.Description.GetGridSize(0, out var width, out var depth);
        return width >= 2 && depth >= 2 && building is not (DecorationBuildingModel or TrapBuildingModel)
            && building.Description is { NotPickable: false, SubType: not FieldsHelper.FieldBuildingSubType };
    }

    private void Join(BuildingModel building)
    {
        if (!IsVisited(building))
            return;
        var place = CenterOf(building);
        if (FindBareGround(place) is { } end)
            _terrain.Wear(place, end, Bend * (building.InstanceId.Length % 2 == 0 ? 1 : -1));
        _joined.Add(place);
    }

    private Vector2 CenterOf(BuildingModel building) =>
        Battle.BuilderController.CenterOf(BuilderGridRect.Footprint(building, Battle.Location.Description)).xz();

    /// <summary>A building that has a path already will do too. None if neither is near.</summary>
    private Vector2? FindBareGround(Vector2 place)
    {
        var (best, least) = ((Vector2?)null, Longest);
        foreach (var other in _joined)
        {
            if (Vector2.Distance(other, place) is var distance && distance > 1 && distance < least)
                (best, least) = (other, distance);
        }

        for (var away = 2 * Step; away < least; away += Step)
        {
            for (var i = 0; i < Directions; i++)
            {
                var (sin, cos) = MathF.SinCos(i * MathF.Tau / Directions);
                var there = place + away * new Vector2(sin, cos);
                if (_terrain.IsBare(there))
                    return there + Step * new Vector2(sin, cos);
            }
        }

        return best;
    }
}

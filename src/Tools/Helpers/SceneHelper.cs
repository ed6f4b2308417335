using Murvel.Client.Support;
using Murvel.Platform.Objects;
using Murvel.Tools.Drawing;

namespace Murvel.Tools.Helpers;

/// <summary>Does chores for whoever builds a scene or a node. It is added to an object by hand, and never saved with it.</summary>
public abstract class SceneHelper : Component
{
    public static IReadOnlyList<Type> Kinds { get; } =
    [
        typeof(ObjectRandomizer), typeof(ColliderDrawer), typeof(ColliderDrawerOverride), typeof(EntryPointNames), typeof(DrawDebugNormals), typeof(ClothVertices),
        typeof(NavMeshTest), typeof(NavMeshAgentTest), typeof(NavMeshPassive), typeof(NavMeshFollower),
        typeof(MapBorder), typeof(MapPointArea), typeof(CellsAround), typeof(RoadTester), typeof(WallDrawer),
        typeof(SelectionBase), typeof(TestAlphaColor), typeof(RampTexture), typeof(DebugCurveKeys), typeof(PlayerBot),
        typeof(HoudiniPlacementModificatorVolume), typeof(TerrainHdaPipeline),
    ];

    /// <summary>Shows what it works on, while its object is chosen.</summary>
    public virtual void DrawGizmos(DebugDrawerGl lines)
    {
    }
}

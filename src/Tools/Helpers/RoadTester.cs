using System.Numerics;
using Murvel.Client.Characters;
using Murvel.Client.Places;
using Murvel.Tools.Editing;

namespace Murvel.Tools.Helpers;

/// <summary>Tries out the shape of the world map's roads: draws one between two points, bent to either side by chance.</summary>
public sealed class RoadTester : SceneHelper
{
    public Vector3 TestStart { get; set; }

    public Vector3 TestEnd { get; set; }

    public bool TestIsRun { get; set; }

    [EditorCommand]
    public void DrawRoad()
    {
        if (TestStart != default && TestEnd != default)
            Get<RoadController>()?.Generate(TestStart, TestEnd, Random.Shared.Next(2) * 2 - 1, TestIsRun, new PathfindingManager(Stage.Navigation));
    }
}

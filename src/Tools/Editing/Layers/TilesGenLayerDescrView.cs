using Murvel.Shared.Factories;

namespace Murvel.Tools.Editing;

/// <summary>Dresses the rooms of a cave with tiles.</summary>
[TypeKey<GenNodeComponentDescrView>("tiles")]
public sealed class TilesGenLayerDescrView : GenLayerDescrView
{
    /// <summary>Solid rock too.</summary>
    [DescrKey("black_space", Always = true)]
    public bool BlackSpace { get; set; }

    [DescrKey("landmarks", Always = true)]
    public List<string> LandMarks { get; set; } = [];

    [DescrKey("avoid_landmarks", Always = true)]
    public List<string> AvoidLandMarks { get; set; } = [];

    /// <summary>Kinds in a room; -1 for no limit.</summary>
    [DescrKey("max", Always = true)]
    public int Max { get; set; }
}

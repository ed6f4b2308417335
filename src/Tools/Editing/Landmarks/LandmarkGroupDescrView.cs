using Murvel.Model.Places;
using Murvel.Platform.Objects;
using Murvel.Shared.Serialization;

namespace Murvel.Tools.Editing;

/// <summary>Landmarks that share a number of attempts. Its comment is the name of its object.</summary>
public sealed class LandmarkGroupDescrView : DescrView
{
    [DescrKey("Priority", Always = true)]
    public LandmarkPriority Priority { get; set; }

    [DescrKey("Requirements")]
    public List<RequirementResult> Requirements { get; set; } = [];

    [DescrKey("ConstProperties")]
    public List<ConstPropertyResult> ConstProperties { get; set; } = [];

    /// <summary>Above <see cref="MaxAttempts"/>, every landmark gets its attempts.</summary>
    [DescrKey("MinAttempts", Always = true)]
    public int MinAttempts { get; set; }

    [DescrKey("MaxAttempts", Always = true)]
    public int MaxAttempts { get; set; }

    /// <summary>The most that are placed; 0 for no limit.</summary>
    [DescrKey("Limit", Always = true)]
    public int Limit { get; set; }

    public override void Load(RawNode node)
    {
        Owner.Name = node.GetString("Comment");
        base.Load(node);
        node.GetNodeList("LandMarks").ForEach(Add);
    }

    [EditorCommand]
    public void AddLandmark() => Add(new RawNode { ["Comment"] = "landmark", ["SpawnChance"] = 1f });

    public override void Save(RawNode node)
    {
        node["Comment"] = Owner.Name;
        base.Save(node);
        SaveChildren<VoronoiLandmarkDescrView>(node, "LandMarks");
    }

    private void Add(RawNode written)
    {
        var landmark = new VoronoiLandmarkDescrView();
        new SceneObject(Stage, "", Owner).Add(landmark);
        landmark.Load(written);
    }
}

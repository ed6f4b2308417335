using Murvel.Shared.Serialization;

namespace Murvel.Model.Places;

/// <summary>
/// A kind of special place in a cave, and the vertices that suit it. Of the properties that it asks for, 1 demands one, 0 forbids it
/// and a negative number leaves it open.
/// </summary>
public sealed class CaveLandMark(RawNode node)
{
    public CaveLandMark()
        : this([])
    {
    }

    public string Comment { get; } = node.GetString("Comment");

    public IReadOnlyList<RequirementResult> Requirements { get; } = RequirementResult.ReadList(node);

    public IReadOnlyList<ConstPropertyResult> ConstProperties { get; } = ConstPropertyResult.ReadList(node) ?? [];

    /// <summary>Negative for any.</summary>
    public int HardLevel { get; } = node.GetInt("hard_level");

    public int Cross { get; } = node.GetInt("cross");

    public int DeadEnd { get; } = node.GetInt("dead_end");

    public int Corridor { get; } = node.GetInt("Corridor");

    public int Rails { get; } = node.GetInt("rails");

    public string VertexMarker { get; } = node.GetString("VertexMarker");

    public string LandMarkId { get; } = node.GetString("landmark_id");

    public int MinAmount { get; } = node.GetInt("MinAmount");

    public int MaxAmount { get; } = node.GetInt("MaxAmount");

    /// <summary>Negative to keep the layer's chance; 0 makes the vertex a clear room.</summary>
    public float OverrideWallChance { get; } = node.GetFloat("OverrideWallChance", -1);

    public bool CheckVertex(CaveVertex v) =>
        (HardLevel < 0 || HardLevel == v.HardLevel)
        && Admits(Cross, v.Cross) && Admits(DeadEnd, v.DeadEnd) && Admits(Corridor, v.Corridor) && Admits(Rails, v.Rails)
        && (VertexMarker == "" || VertexMarker == v.VertexMarker);

    public RawNode Save()
    {
        var saved = new RawNode { ["Comment"] = Comment };
        if (Requirements.Count > 0)
            saved["Requirements"] = new RawList(Requirements.Select(requirement => requirement.Save()));
        if (ConstProperties.Count > 0)
            saved["ConstProperties"] = new RawList(ConstProperties.Select(property => property.Save()));
        saved["hard_level"] = HardLevel;
        saved["cross"] = Cross;
        saved["dead_end"] = DeadEnd;
        saved["Corridor"] = Corridor;
        saved["rails"] = Rails;
        saved["VertexMarker"] = VertexMarker;
        saved["landmark_id"] = LandMarkId;
        saved["MinAmount"] = MinAmount;
        saved["MaxAmount"] = MaxAmount;
        if (OverrideWallChance >= 0)
            saved["OverrideWallChance"] = (double)OverrideWallChance;
        return saved;
    }

    private static bool Admits(int wanted, bool has) => wanted < 0 || wanted == 1 == has;
}

using Murvel.Model.Places;
using Murvel.Shared.Serialization;

namespace Murvel.Tools.Editing;

/// <summary>A place of note that a location may get. Its comment is the name of its object.</summary>
public abstract class LandmarkDescrView : DescrView
{
    [DescrKey("Requirements")]
    public List<RequirementResult> Requirements { get; set; } = [];

    [DescrKey("ConstProperties")]
    public List<ConstPropertyResult> ConstProperties { get; set; } = [];

    [DescrKey("SpawnChance", Always = true)]
    public float SpawnChance { get; set; }

    [DescrKey("Count", IsDefaultKept = true)]
    public int Count { get; set; } = 1;

    public override void Load(RawNode node)
    {
        Owner.Name = node.GetString("Comment");
        base.Load(node);
    }

    public override void Save(RawNode node)
    {
        node["Comment"] = Owner.Name;
        base.Save(node);
    }
}

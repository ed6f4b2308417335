/*
 * Adds building settings to an item, and carries a second view, the BuildingParamsDescrView, whose
 * data lies in the same node under "params". Load and Save both handle the item's own keys first
 * and then that view.
 */
using Murvel.Shared.Factories;
using Murvel.Shared.Serialization;

namespace Murvel.Tools.Editing;

/// <summary>A building that belongs to the location.</summary>
[TypeKey<GenNodeComponentDescrView>("building")]
public sealed class BuildingGenItemDescrView : GenItemDescrView
{
    [DescrKey("is_broken")]
    public bool IsBroken { get; set; }

    /// <summary>Ties a saved building to this item.</summary>
    [DescrKey("gen_reference_tag")]
    public string GenReferenceTag { get; set; } = "";

    [DescrKey("align_to_grid")]
    public bool AlignToGrid { get; set; }

    public override void Load(RawNode node)
    {
        base.Load(node);
        LoadComponent<BuildingParamsDescrView>(node, "params");
    }

    public override void Save(RawNode node)
    {
        base.Save(node);
        SaveComponent<BuildingParamsDescrView>(node, "params");
    }
}

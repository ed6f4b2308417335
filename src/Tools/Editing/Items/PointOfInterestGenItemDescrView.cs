/*
 * Extends an item with a group name and shows that name as a label in the scene.
 */
using Murvel.Model.Places;
using Murvel.Shared.Factories;
using Murvel.Tools.Drawing;

namespace Murvel.Tools.Editing;

/// <summary>A place that behaviours find by the name of its group.</summary>
[TypeKey<GenNodeComponentDescrView>("point_of_interest")]
public sealed class PointOfInterestGenItemDescrView : GenItemDescrView
{
    [DescrKey("group", Always = true)]
    public string Group { get; set; } = "";

    public override void DrawGizmos(Gizmos gizmos)
    {
        // Needs both switches on. The default white sums to 3, above IsBright's 1.5, so the label
        // gets the dark background.
        var settings = Services.GizmosSettings;
        if (settings is { Nodes: true, PointOfInterest: true })
            settings.DrawGizmosLabel(gizmos, Transform.Position, $"PoI: `{Group}`", hasBackground: true, settings.GetColor(ItemType.PointOfInterest));
    }
}

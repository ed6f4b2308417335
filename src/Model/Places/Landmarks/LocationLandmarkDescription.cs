/*
 * Holds the settings that landmarks of one kind share, read once from their configuration node
 * when the description is built.
 */
using Murvel.Model.Core;
using Murvel.Shared.Serialization;

namespace Murvel.Model.Places;

/// <summary>A kind of landmark: what completes it, and its icons in each state.</summary>
public sealed class LocationLandmarkDescription(string id, RawNode node, References references) : Description(id)
{
    /// <summary>
    /// Looked up during construction, so the subjects must already be in the references when
    /// landmarks are loaded. LocationLandmarkSubjectModel picks its completion check by this
    /// subject's id.
    /// </summary>
    public LocationLandmarkSubjectDescription Subject { get; } = references.LocationLandmarkSubjects[node.GetString("subject")];

    public string IconUndiscovered { get; } = node.GetAddress("icon_undiscovered");

    public string IconDiscovered { get; } = node.GetAddress("icon_discovered");

    public string IconCompleted { get; } = node.GetAddress("icon_completed");

    public string MinimapIconUndiscovered { get; } = node.GetAddress("minimap_icon_undiscovered");

    public string MinimapIconDiscovered { get; } = node.GetAddress("minimap_icon_discovered");

    public string MinimapIconCompleted { get; } = node.GetAddress("minimap_icon_completed");
}

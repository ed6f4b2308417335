/*
 * Reads one kind of weather from its node when it is constructed and keeps the results in get-only
 * properties. Element ids are turned into objects through the references at that moment, so the
 * references must already be able to supply them.
 */
using Murvel.Model.Characters;
using Murvel.Model.Core;
using Murvel.Shared.Serialization;

namespace Murvel.Model.Places;

/// <summary>A kind of weather. Its const properties decide what is generated and spawned while it lasts.</summary>
public sealed class WeatherDescription(string id, RawNode node, References references) : Description(id)
{
    public string Name { get; } = node.GetTerm("name");

    public string Description { get; } = node.GetTerm("description");

    public string Icon { get; } = node.GetAddress("icon");

    public string NightIcon { get; } = node.GetAddress("night_icon");

    public string LightSettingsAsset { get; } = node.GetAddress("light_settings_asset");

    /// <summary>
    /// Values stay strings as read; whoever uses one must parse it.
    /// </summary>
    public Dictionary<string, string> ConstProperties { get; } = node.GetStringDictionary("const_properties");

    public IReadOnlyList<ElementDescription> Elements { get; } =
        node.GetStringList("elements").ConvertAll(element => references.Elements[element]);
}

using Murvel.Shared.Checks;

namespace Murvel.Platform.Templates;

/// <summary>An element of a template file, with the place at which it is written.</summary>
internal sealed class TemplateNode(string name, Place place)
{
    public string Name => name;

    public Place Place => place;

    public List<TemplateAttribute> Attributes { get; init; } = [];

    public List<TemplateNode> Children { get; init; } = [];

    public string? this[string attribute] => Find(attribute)?.Value;

    /// <summary>What an extending template calls it by: its name or else its first id.</summary>
    public string? Label => this["name"] ?? this["id"]?.Split(' ', 2)[0];

    public TemplateAttribute? Find(string attribute)
    {
        foreach (var candidate in Attributes)
        {
            if (candidate.Name == attribute)
                return candidate;
        }
        return null;
    }

    public Place PlaceOf(string attribute) => Find(attribute)?.Place ?? Place;
}

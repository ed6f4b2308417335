using Murvel.Model.Core;

namespace Murvel.Model.Pets;

/// <summary>Names from which a character draws its own.</summary>
public sealed class NamePoolDescription(string id, List<string> names) : Description(id)
{
    public List<string> Names { get; } = names;
}

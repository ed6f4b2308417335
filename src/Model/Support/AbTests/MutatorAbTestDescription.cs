using Murvel.Model.Core;
using Murvel.Shared.Serialization;

namespace Murvel.Model.Support;

/// <summary>Changes of the raw design data for the players of one variation, made before any table is built.</summary>
public sealed class MutatorAbTestDescription(string id, RawNode node, References references) : Description(id)
{
    public AbVariationDescription AbVariation { get; } = references.AbVariations[node.GetString("ab_variation_id")];

    public IReadOnlyList<Mod> Mods { get; } = node.GetNodeList("mods").ConvertAll(mod => new Mod(mod));

    /// <summary>The first mod that fails ends it; those before stay applied.</summary>
    public void Apply(RawNode target)
    {
        foreach (var mod in Mods)
            RawNodeExtension.JsonObjectSetByAddress(target, mod.Address, mod.Value, keyRequired: mod.Type == ModType.Change);
    }
}

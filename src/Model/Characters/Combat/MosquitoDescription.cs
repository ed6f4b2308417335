using Murvel.Shared.Serialization;

namespace Murvel.Model.Characters;

/// <summary>How much mosquito bites weaken healing.</summary>
public sealed class MosquitoDescription(RawNode node)
{
    /// <summary>In ascending order of their thresholds.</summary>
    public IReadOnlyList<Effect> Effects { get; } = node.GetNodeList("effects").ConvertAll(effect => new Effect(effect));

    public Effect? FindMosquitoEffect(int value)
    {
        for (var i = Effects.Count - 1; i >= 0; i--)
        {
            if (Effects[i].Value <= value)
                return Effects[i];
        }

        return null;
    }

    public float GetMosquitoModifier(int value) => FindMosquitoEffect(value)?.HealingModifier ?? 1;

    /// <summary>The factor on healing from a number of bites on.</summary>
    public sealed class Effect(RawNode node)
    {
        public int Value { get; } = node.GetInt("value");
        public float HealingModifier { get; } = node.GetFloat("healing_modifier");
    }
}

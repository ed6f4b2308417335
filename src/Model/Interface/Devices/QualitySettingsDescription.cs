using Murvel.Model.Core;
using Murvel.Shared.Serialization;

namespace Murvel.Model.Interface;

/// <summary>At which quality levels, given as numbers of <see cref="QualityType"/>, post effects run.</summary>
public sealed class QualitySettingsDescription(RawNode node)
{
    public bool UsePostEffects { get; } = node.GetBool("use_post_effects");

    public IReadOnlyList<int> GlobalPostEffectTiers { get; } = node.GetIntList("global_post_effect_tiers");

    public IReadOnlyList<int> BloomTiers { get; } = node.GetIntList("bloom_tiers");
}

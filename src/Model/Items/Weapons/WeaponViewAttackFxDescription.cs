/*
 * Holds the time offset and the optional start and hit effects of a swing; WeaponView builds it
 * only when the attack_fx flag is set.
 */
using Murvel.Model.Core;
using Murvel.Model.Interface;
using Murvel.Shared.Serialization;

namespace Murvel.Model.Items;

/// <summary>The effects of a swing.</summary>
public sealed class WeaponViewAttackFxDescription(RawNode node, References references)
{
    /// <summary>In seconds.</summary>
    public double BeforeTimeEndOffset { get; } = node.GetDouble("attack_fx_before_time_end_offset");

    /// <summary>
    /// Looked up separately from the hit effect, so either may be null without the other.
    /// </summary>
    public FxView? FxViewOnStart { get; } = references.FxViews.GetByKeyIfContains(node, "attack_fx_view_on_start_id");
    public FxView? FxViewOnHit { get; } = references.FxViews.GetByKeyIfContains(node, "attack_fx_view_on_hit_id");
}

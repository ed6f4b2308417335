/*
 * Switches the cloud parts of each tier by comparing the player's level with the tier's. A tier
 * also writes to the parts of its neighbours, so the outcome depends on the order of the calls:
 * the last one wins. Init fixes that order for the whole map, while SetFogTierActive changes one
 * tier and those it names.
 */
using Murvel.Client.Core;
using Murvel.Model.Core;
using Murvel.Platform.Templates;

namespace Murvel.Client.Places;

/// <summary>Hides the parts of the world map to which the story hasn't led yet.</summary>
public sealed class GlobalMapFogController : ControllerBase
{
    [Authored] public GlobalMapFogTier[] FogTiers { get; private set; } = [];

    public void Init(World world)
    {
        // What is known has the last word about the border of what is not.
        var tiers = Enumerable.Range(0, FogTiers.Length);
        // Hidden tiers go from last to first, then open ones from first to last. With 0 and 1 open
        // and 2 and 3 hidden, the order is 3, 2, 0, 1.
        foreach (var i in tiers.Reverse().Where(IsHidden).Concat(tiers.Where(tier => !IsHidden(tier))))
            SetFogTierActive(i, IsHidden(i));

        // Reaching the level is enough: level 3 opens a tier whose StoryLevel is 3.
        bool IsHidden(int tier) => world.Player.BattlepassLevel < FogTiers[tier].StoryLevel;
    }

    public void SetFogTierActive(int index, bool active)
    {
        var tier = FogTiers[index];
        SetFogTierCompletelyActive(tier, active, deactivateHiddenParts: false);
        foreach (var hidden in tier.TiersToHide)
            SetFogTierCompletelyActive(FogTiers[hidden], active, deactivateHiddenParts: true);
        // After the tiers to hide, so that a tier in both lists ends up as a border.
        foreach (var border in tier.BorderTiers)
            SetFogTierPartsActive(FogTiers[border], active);
    }

    private static void SetFogTierCompletelyActive(GlobalMapFogTier tier, bool active, bool deactivateHiddenParts)
    {
        tier.FullPart?.SetActive(active);
        tier.TransparentPart?.SetActive(active);
        tier.OpaquePart?.SetActive(active);
        // Tiers cleared along with another keep this part off; only the tier that is itself opened
        // shows it.
        tier.ActiveOnHidePart?.SetActive(!active && !deactivateHiddenParts);
    }

    /// <summary>
    /// A border has either its full clouds or the thin and thick pair, never both; its
    /// ActiveOnHidePart is left alone.
    /// </summary>
    private static void SetFogTierPartsActive(GlobalMapFogTier tier, bool active)
    {
        tier.FullPart?.SetActive(active);
        tier.TransparentPart?.SetActive(!active);
        tier.OpaquePart?.SetActive(!active);
    }
}

/*
 * Presents what an egg gave: the pet on a card with a celebration, and a separate cell for DNA if
 * there is some. PrepareForRewards must run before ShowRewards, since the label for a new species
 * depends on the flag it stores. TakeDescriptionTerm reads whether the DNA root is active, which
 * ShowRewards decides, so it has to be asked afterwards.
 */
using Murvel.Client.Pets;
using Murvel.Platform.Mathematics;
using Murvel.Platform.Objects;
using Murvel.Platform.Templates;

namespace Murvel.Client.Shop;

/// <summary>An egg: what hatches stands in its place, beside its card.</summary>
public sealed class GachaEggPackView : GachaPackView
{
    [Authored] private PetShowcase _murvelCard;
    [Authored] private SceneObject _newLabel;
    [Authored] private SceneObject _dnaRoot;
    [Authored] private GachaRewardCell _dnaItem;
    [Authored] private float _spinStartDelay = 0.5f;
    [Authored] private float _spinDuration = 2;
    [Authored] private Curve _spinCurve = new();

    private bool _rewardWasExplored;

    public override string TakeDescriptionTerm =>
        _dnaRoot.ActiveSelf ? "ui_gacha_result_hint_codex" : "ui_shop_result_window_murvel_description";

    public override float SpinStartDelay => _spinStartDelay;

    public override float? SpinDurationOverride => _spinDuration;

    /// <summary>
    /// A curve without keys counts as not authored, and null then leaves the strip its own.
    /// </summary>
    public override Curve? SpinCurveOverride => _spinCurve.Keys.Length > 0 ? _spinCurve : null;

    public override void PrepareForRewards(GachaOpenContext context)
    {
        base.PrepareForRewards(context);
        _rewardWasExplored = context.RewardWasExplored;
    }

    protected override void OnInit()
    {
        _murvelCard.Init(Manager);
        _dnaItem.Init(Manager);
    }

    protected override void OnDispose() => _murvelCard.Dispose();

    protected override void ShowRewards(List<GachaOpenRewardItem> rewards, GachaOpenRewardItem? selected)
    {
        // Takes the first pet and the first DNA reward; either may be null.
        var (pet, dna) = (rewards.Find(static reward => reward.Pet is not null)?.Pet, rewards.Find(static reward => reward.IsDna));
        _murvelCard.Show(pet);
        _murvelCard.Celebrate(welcomeFx: "caught");
        // DNA alone never shows the label, whatever the flag says.
        _newLabel.SetActive(pet is not null && !_rewardWasExplored);
        _dnaRoot.SetActive(dna is not null);
        if (dna is not null)
            _dnaItem.Show(dna);
    }
}

using Murvel.Client.Interface;
using Murvel.Client.Items;
using Murvel.Model.Core;
using Murvel.Platform.Mathematics;
using Murvel.Platform.Templates;
using Murvel.Platform.Ui;
using Murvel.Shared.Data;

namespace Murvel.Client.Shop;

/// <summary>A box or an egg that shakes, bursts and shows what it held. Its animator has the clips "voltage" and "open".</summary>
public abstract class GachaPackView : HudPart
{
    [Authored] private UiAnimator _animator;
    [Authored] private Image _packImage;

    /// <summary>They take the colour of the best reward.</summary>
    [Authored] private Image[] _rays;

    /// <summary>Whether all that it may hold spins past before it opens.</summary>
    [Authored] public bool ShowsRewardSlots { get; private set; } = true;

    public abstract string TakeDescriptionTerm { get; }

    /// <summary>Seconds.</summary>
    public virtual float SpinStartDelay => 0;

    /// <summary>Seconds; null for the window's own.</summary>
    public virtual float? SpinDurationOverride => null;

    /// <summary>The share of the way by that of the time; null for the strip's own.</summary>
    public virtual Curve? SpinCurveOverride => null;

    public virtual void PrepareForRewards(GachaOpenContext context) => SetPicture(context.EggSprite);

    public void SetPicture(string? sprite)
    {
        if (!string.IsNullOrEmpty(sprite))
            _packImage.SetSprite(sprite);
    }

    public void Shake() => _animator.Play("voltage");

    /// <param name="rewards">All of them.</param>
    /// <param name="selected">The one on which the strip stopped.</param>
    /// <param name="atOnce">Without the animation.</param>
    public void Open(List<GachaOpenRewardItem> rewards, GachaOpenRewardItem? selected, bool atOnce)
    {
        var best = rewards.Select(reward => reward.GetRarity(Player.BattlepassLevel)).DefaultIfEmpty().Max();
        foreach (var ray in _rays)
        {
            // The sun doesn't rise for a box of planks.
            ray.Owner.SetActive(ShowsRewardSlots || best > Rarity.Common);
            if (best > Rarity.Common)
                ray.SetColorWithSaveAlpha(ItemColors.Of(best, Stage));
        }

        _animator.Stop();
        _animator.Play("open");
        if (atOnce)
            Finish();
        ShowRewards(rewards, selected);
    }

    /// <summary>Jumps to the end of the opening.</summary>
    public void Finish() => _animator.Sample("open", _animator.ClipLength("open"));

    protected abstract void ShowRewards(List<GachaOpenRewardItem> rewards, GachaOpenRewardItem? selected);
}

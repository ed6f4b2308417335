using Murvel.Client.Interface;
using Murvel.Client.Items;
using Murvel.Model.Interface;
using Murvel.Platform.Rendering;
using Murvel.Platform.Templates;
using Murvel.Platform.Ui;
using Murvel.Shared.Data;
using Murvel.Shared.Extensions;

namespace Murvel.Client.Shop;

/// <summary>A reward in the strip or above an opened pack.</summary>
public sealed class GachaRewardCell : HudPart, IInstantiableUiElement, ITooltipInfoProvider
{
    [Authored] private Image _icon;
    [Authored] private CellRarityController _rarity;
    [Authored] private Text _counter;
    [Authored] private Image _dnaIcon;
    [Authored] private UiAnimator _animator;

    /// <summary>Makes a silhouette of a species that the player doesn't know.</summary>
    [Authored] private Color _unknownTint;

    private Func<ITooltipModel?>? _buildTooltip;

    public void Show(GachaOpenRewardItem reward) => reward.Apply(this, World);

    /// <summary>When a strip comes to rest on it.</summary>
    public void PlaySettled() => _animator.Play("settle");

    public ITooltipModel? GetTooltipModel() => _buildTooltip?.Invoke();

    internal void Show(string? icon, Rarity rarity, int amount, Func<ITooltipModel?> buildTooltip)
    {
        _icon.SetSprite(icon);
        _rarity.Setup(rarity);
        _counter.Value = amount > 1 ? amount.ToStringLookup() : "";
        _buildTooltip = buildTooltip;
    }

    internal void SetMarks(bool isUnknown, string? dnaIcon)
    {
        _icon.Color = isUnknown ? _unknownTint : Color.White;
        _dnaIcon.ShowSprite(dnaIcon);
    }
}

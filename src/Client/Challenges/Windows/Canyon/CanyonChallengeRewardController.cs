/*
 * Shows one reward as an icon with an amount and supplies its tooltip. Setup stores the tooltip's
 * sources along with filling the view; GetTooltipModel builds the model from them when it is
 * asked, using the manager given to Init, which therefore has to come first.
 */
using Murvel.Client.Core;
using Murvel.Client.Interface;
using Murvel.Client.Items;
using Murvel.Model.Interface;
using Murvel.Platform.Rendering;
using Murvel.Platform.Templates;
using Murvel.Platform.Ui;
using Murvel.Shared.Extensions;

namespace Murvel.Client.Challenges;

/// <summary>Something that a wave is worth.</summary>
public sealed class CanyonChallengeRewardController : ControllerBase, ITooltipInfoProvider, IInstantiableUiElement
{
    [Authored] private Color _activeTextColor;
    [Authored] private Color _inactiveTextColor;
    [Authored] private Image _icon;
    [Authored] private Text _amount;

    private GameManager _manager = null!;
    /// <summary>
    /// Raw sources from the last Setup, replaced as a whole so that a reused cell keeps nothing of
    /// its former reward.
    /// </summary>
    private (string? Header, string? Description, string? StackId) _tooltip;

    public void Init(GameManager manager) => _manager = manager;

    /// <param name="tooltipHeader">A translated text. Without it the tooltip is that of the item.</param>
    public void Setup(
        string spriteId, int amount, bool highlight, string? tooltipHeader, string? tooltipDescription, string? tooltipStackId)
    {
        _tooltip = (tooltipHeader, tooltipDescription, tooltipStackId);
        _icon.SetSprite(spriteId);
        // Zero means that no amount is shown, so the icon stands alone.
        _amount.Value = amount == 0 ? "" : amount.ToStringLookup();
        _amount.Color = highlight ? _activeTextColor : _inactiveTextColor;
        Owner.SetActive(true);
    }

    /// <summary>
    /// The patterns need at least one character, so a null and an empty text both fall through. A
    /// header wins over a stack id; with neither, there is no tooltip.
    /// </summary>
    public ITooltipModel? GetTooltipModel() => _tooltip switch
    {
        { Header: [_, ..] header } => TooltipModel.BuildFromText(header, _tooltip.Description ?? "", _manager.RunningWorld),
        { StackId: [_, ..] stackId } => TooltipModel.BuildFromId(stackId, _manager.RunningWorld),
        _ => null,
    };
}

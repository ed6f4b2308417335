/*
 * Serves as a cell for either a token or gold. Both public ways of showing lead to the private
 * Show, which replaces the icon, number, colour and tooltip terms together, so a reused cell keeps
 * nothing of its former content. The tooltip is built only when GetTooltipModel is called.
 */
using Murvel.Client.Interface;
using Murvel.Client.Items;
using Murvel.Model.Characters;
using Murvel.Model.Interface;
using Murvel.Platform.Rendering;
using Murvel.Platform.Templates;
using Murvel.Platform.Ui;

namespace Murvel.Client.Characters;

/// <summary>An amount of mastery tokens, or of the gold that goes with them.</summary>
public sealed class MasteryTokenItemView : HudPart, IInstantiableUiElement, ITooltipInfoProvider
{
    [Authored] private Image _icon;
    [Authored] private Text _amount;
    [Authored] private Color _defaultAmountColor = Color.White;
    [Authored] private Color _notEnoughAmountColor = Color.White;

    /// <summary>
    /// Kept from the last Show, because the tooltip is asked for later; both terms are null until
    /// then.
    /// </summary>
    private (string Name, string Description) _tooltipTerms;

    /// <summary>
    /// Tokens differ in the name shown by the tooltip but share one description.
    /// </summary>
    public void Show(MasteryTokenDescription token, int amount, bool isEnough = true) =>
        Show(token.Sprite, amount, isEnough, (token.Name, "elemental_token_description"));

    public void ShowGold(int amount, bool isEnough = true) =>
        Show("icon/resource_gold", amount, isEnough, ("mur_wallet_header", "mur_wallet_desctiption"));

    public ITooltipModel GetTooltipModel() => TooltipModel.BuildFromTermText(_tooltipTerms.Name, _tooltipTerms.Description, World);

    private void Show(string sprite, int amount, bool isEnough, (string, string) tooltipTerms)
    {
        _icon.SetSprite(sprite);
        _amount.SetNumber(amount);
        HighlightAmount(isEnough);
        _tooltipTerms = tooltipTerms;
    }

    /// <summary>
    /// Set in both cases, as a reused cell may still have the other colour.
    /// </summary>
    private void HighlightAmount(bool enough) => _amount.Color = enough ? _defaultAmountColor : _notEnoughAmountColor;
}

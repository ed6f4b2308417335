/*
 * Fills a tooltip with the backpack's caption, rarity, tier and property rows, and hands the
 * repair offer to a nested controller. OnInit prepares the row builder and that controller, which
 * OnBuildTooltip then relies on. Show opens the canvas group to input, and Hide takes the offer
 * away from the nested controller again.
 */
using Murvel.Model.Interface;
using Murvel.Platform.Objects;
using Murvel.Platform.Templates;
using Murvel.Platform.Ui;
using Murvel.Shared.Data;

namespace Murvel.Client.Interface;

/// <summary>The offer to repair the worn backpack: what is left of it, and for how long the shop mends it.</summary>
public sealed class TooltipBackpackRepairOfferController : AbstractTooltipController
{
    public const string Type = "backpack_repair_offer";

    [Authored] private Text _caption;
    [Authored] private SceneObject _rarityTiersRoot;
    [Authored] private TooltipRarityController _rarityController;
    [Authored] private Text _tierText;
    [Authored] private SceneObject _itemsRoot;
    [Authored] private TooltipRepairController _repairController;

    private TooltipPropertiesItems _rows = null!;

    /// <summary>Its button takes clicks, although a mouse that only rests opens it, too.</summary>
    public override void Show()
    {
        // The base call comes first, so the input flags below hold whatever it does to the canvas
        // group.
        base.Show();
        _canvasGroup.Interactable = _canvasGroup.BlocksInput = true;
    }

    public override void Hide()
    {
        base.Hide();
        // Null is also what OnBuildTooltip passes when no time is left, so a hidden tooltip holds
        // no offer.
        _repairController.Setup(null);
    }

    protected override void OnInit()
    {
        _rows = new TooltipPropertiesItems(_itemsRoot);
        _repairController.Init(Manager);
    }

    protected override void OnBuildTooltip(ITooltipModel tooltip, bool dontCapsHeader)
    {
        var model = (TooltipRepairOfferModel)tooltip;
        // Unknown stands for no rarity: the tiers are hidden and the tier text is emptied.
        var hasRarity = model.Rarity != Rarity.Unknown;
        _caption.SetLocalizedText(dontCapsHeader ? model.Caption : model.Caption.ToUpperInvariant());
        _rarityController.Setup(model.Rarity);
        _rarityTiersRoot.SetActive(hasRarity);
        _tierText.SetLocalizedText(hasRarity ? model.Tier : "");
        _rows.BuildItems(model.Items.Values);
        // The offer is passed on only while its pack has time left; at zero or below the rest of
        // the tooltip still shows, without it.
        _repairController.Setup(model.PackModel.GetExpiringTime() > 0 ? model : null);
    }
}

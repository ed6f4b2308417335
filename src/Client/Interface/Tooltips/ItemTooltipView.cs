using Murvel.Model.Interface;
using Murvel.Platform.Objects;
using Murvel.Platform.Templates;
using Murvel.Platform.Ui;
using Murvel.Shared.Data;

namespace Murvel.Client.Interface;

/// <summary>What the tooltips of items share: a rarity, a tier, rows, and the button of an offer to repair the item.</summary>
public abstract class ItemTooltipView : AbstractTooltipController
{
    [Authored] protected Text _caption;
    [Authored] private SceneObject _rarityTiersRoot;
    [Authored] private TooltipRarityController _rarityController;
    [Authored] protected Text _tierText;
    [Authored] private SceneObject _itemsRoot;
    [Authored] private TooltipRepairController _repairController;

    private TooltipPropertiesItems _rows = null!;

    public override bool Interactable => true;

    public override bool SuitsRestingMouse => true;

    /// <summary>Without anything to press it is no obstacle: the next cell may lie below it.</summary>
    public override void Show()
    {
        base.Show();
        if (Owner.Down<Button>().Count == 0)
            LetClicksThrough();
    }

    public override void Hide()
    {
        base.Hide();
        _repairController.Setup(null);
    }

    protected override void OnInit()
    {
        _rows = new TooltipPropertiesItems(_itemsRoot);
        _repairController.Init(Manager);
    }

    protected sealed override void OnBuildTooltip(ITooltipModel model, bool dontCapsHeader)
    {
        var offer = model as TooltipRepairOfferModel;
        if ((offer?.CommonTooltipModel ?? model) is not TooltipModel item)
            return;

        _repairController.Setup(offer);
        _rarityController.Setup(item.Rarity);
        _rarityTiersRoot.SetActive(item.Rarity != Rarity.Unknown);
        _rows.BuildItems(item.Items.Values);
        Build(item, dontCapsHeader);
    }

    protected abstract void Build(TooltipModel model, bool dontCapsHeader);
}

using System.Numerics;
using Murvel.Model.Interface;
using Murvel.Platform.Mathematics;
using Murvel.Platform.Objects;
using Murvel.Platform.Stages;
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
    [Authored] private Text _tierText;
    [Authored] private SceneObject _itemsRoot;
    [Authored] private TooltipRepairController _repairController;

    private TooltipPropertiesItems _rows = null!;

    public override bool Interactable => true;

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

    protected override void AdjustPosition(Vector3 position, Area targetRect, bool fixedHorizontal)
    {
        base.AdjustPosition(position, targetRect, fixedHorizontal);
        if (Manager.DialogsManager.GetFullscreenDialog() is not DialogPanelController { RequireBackpack: true } window)
            return;

        // What lies in the backpack is told of beside it, at the height of its cell, so that the other cells stay in sight.
        var backpack = ((Rect)window.Backpack.Transform).ScreenArea();
        var cell = new Vector2(position.X, position.Y);
        if (!backpack.Contains(cell))
            return;
        var root = Rect.ParentRect!;
        var (size, lowest) = (Rect.Size, root.ToLocal(Stage.Screen.SafeArea.Min).Y + ScreenGap);
        var x = root.ToLocal(backpack.Max).X + ScreenGap + size.X / 2;
        Rect.LocalPosition = new Vector3(x, Math.Max(root.ToLocal(cell).Y + targetRect.Max.Y - size.Y, lowest), 0);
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
        _tierText.SetLocalizedText(item.Tier);
        _rows.BuildItems((offer?.Items ?? item.Items).Values);
        Build(item, dontCapsHeader);
    }

    protected abstract void Build(TooltipModel model, bool dontCapsHeader);
}

/*
 * Controls one chest in the gacha result dialog, from its closed state to the prize on show.
 * Replace supplies either the default chest or a copy of a loaded template, always closed and with
 * its manager set, and has to be called before Open. Open then swaps the closed object for the
 * opened one, fills the prize cell and plays the animation.
 */
using Murvel.Client.Core;
using Murvel.Client.Interface;
using Murvel.Client.Items;
using Murvel.Model.Interface;
using Murvel.Model.Shop;
using Murvel.Platform.Objects;
using Murvel.Platform.Templates;
using Murvel.Platform.Ui;

namespace Murvel.Client.Shop;

/// <summary>A chest that rattles, opens and shows one thing.</summary>
public sealed class ShopV2GachaResultChestController : ControllerBase
{
    [Authored] private UiAnimator _animator;
    [Authored] private SceneObject _closed;
    [Authored] private SceneObject _opened;
    [Authored] private TooltipItemCell _prize;
    [Authored] private Text _prizeName;

    private GameManager _manager = null!;

    /// <summary>A chest by the address of its template, in place of the one before; the default one if there is no such template.</summary>
    public static ShopV2GachaResultChestController Replace(
        ShopV2GachaResultChestController? old, string? chestId, ShopV2GachaResultChestController defaultChest, GameManager manager)
    {
        // Only copies are destroyed. The default chest belongs to the dialog and is needed again
        // as the fallback and for its parent.
        if (old != defaultChest)
            old?.Owner.Destroy();
        var template = string.IsNullOrEmpty(chestId) ? null : manager.Stage.Assets.Load<ShopV2GachaResultChestController>(chestId);
        var chest = template?.Copy(defaultChest.Owner.Parent!) ?? defaultChest;
        // The default chest is hidden while a copy stands in its place, and comes back when it is
        // chosen again.
        defaultChest.Owner.SetActive(chest == defaultChest);
        chest._manager = manager;
        chest._prize.Init(manager);
        chest.SetOpen(false);
        return chest;
    }

    public void Rattle() => _animator.Play("voltage");

    public void Open(ShopV2GachaResultModel prize)
    {
        var (item, world) = (prize.ShopInboxItem, _manager.RunningWorld);
        SetOpen(true);
        // The tooltip is built only when asked for. A prize without an inbox item, such as plain
        // gold, has none.
        _prize.Show(prize.Sprite, prize.Rarity, prize.Count, () => item is null ? null : TooltipModel.BuildFromShopInboxItem(item, world));
        _prizeName.SetTerm(item?.GetStackDescription()?.GetName(world.Player.BattlepassLevel));
        _animator.Play("open");
    }

    /// <summary>Jumps to the end of the opening.</summary>
    public void Finish() => _animator.Sample("open", _animator.ClipLength("open"));

    private void SetOpen(bool isOpen)
    {
        // Puts the rattle back to its first frame, so that neither state is shown in a shaken
        // pose.
        _animator.Sample("voltage", 0);
        _closed.SetActive(!isOpen);
        _opened.SetActive(isOpen);
    }
}

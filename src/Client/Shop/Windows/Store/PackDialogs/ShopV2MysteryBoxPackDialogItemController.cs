/*
 * Draws one box in the row as received, current or future, and opens its contents on a click. Init
 * attaches the click once; each Setup replaces the action behind it, so the same box can be filled
 * again for another pack or level.
 */
using Murvel.Client.Core;
using Murvel.Client.Interface;
using Murvel.Client.Items;
using Murvel.Model.Shop;
using Murvel.Platform.Objects;
using Murvel.Platform.Templates;
using Murvel.Platform.Ui;

namespace Murvel.Client.Shop;

/// <summary>One box of a mystery pack. A click shows what it holds.</summary>
public sealed class ShopV2MysteryBoxPackDialogItemController : ControllerBase, IInstantiableUiElement
{
    [Authored] private Button _button;
    [Authored] private Image _icon;
    [Authored] private Text _number;
    [Authored] private SceneObject _current;
    [Authored] private UiAnimator _animator;

    private GameManager _manager = null!;
    private Action? _showContent;

    /// <summary>
    /// The last box has the big pictures. With 5 boxes and 2 sold, levels 0 and 1 are opened, 2 and
    /// 3 closed, and 4 is big and closed. On cooldown all are closed.
    /// </summary>
    public static string GetIcon(ShopV2PackModel pack, int level, ShopV2MysteryBoxDescription icons) =>
        (IsFinal: level == pack.Description.BasketIds.Count - 1, IsOpened: !pack.IsCooldown && level < pack.SoldAmount) switch
        {
            (true, true) => icons.BigBoxOpenedIcon,
            (true, false) => icons.BigBoxIcon,
            (false, true) => icons.BoxOpenedIcon,
            _ => icons.BoxIcon,
        };

    public void Init(GameManager manager)
    {
        _manager = manager;
        Listen(_button, nameof(Button.Clicked), () => _showContent?.Invoke());
    }

    public void Setup(ShopV2PackModel pack, int level, ShopV2AnalyticsContext analyticsContext)
    {
        // Does nothing if the contents window can't be had.
        _showContent = () => _manager.DialogsManager.Get<ShopV2MysteryBoxContentDialog>()?.Show(pack, level, analyticsContext);
        _number.SetNumber(level + 1);
        _icon.SetSprite(GetIcon(pack, level, _manager.RunningWorld.References.ShopV2MysteryBox));

        // On cooldown -1 matches no level and lies below them all, so each box counts as future.
        // Otherwise the sold amount is the index of the next box, as levels start from 0.
        var current = pack.IsCooldown ? -1 : pack.SoldAmount;
        _current.SetActive(level == current);
        _animator.SetBool("is_final", level == pack.Description.BasketIds.Count - 1);
        _animator.SetBool("is_current", level == current);
        _animator.SetBool("is_received", level < current);
        _animator.SetBool("is_future", level > current);
    }
}

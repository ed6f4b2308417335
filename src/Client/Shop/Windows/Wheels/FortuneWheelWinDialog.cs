using Murvel.Client.Interface;
using Murvel.Model.Core;
using Murvel.Platform.Objects;
using Murvel.Platform.Templates;
using Murvel.Shared.Factories;

namespace Murvel.Client.Shop;

/// <summary>Shows what the wheel has given.</summary>
[TypeKey<DialogController>("fortune_wheel_win")]
public sealed class FortuneWheelWinDialog : ModalDialogController
{
    [Authored] private SceneObject _itemsRoot;
    [Authored] private TooltipItemCell _itemTemplate;
    [Authored] private SceneObject _inboxNote;

    private InstantiableUiList<TooltipItemCell> _items = null!;

    public void Show(List<SingleRewardInfo> prizes)
    {
        _items.Fill(prizes, static (cell, prize) => cell.Show(prize));
        _inboxNote.SetActive(prizes.Exists(static prize => prize.IsInbox));
        Show();
    }

    protected override void OnInit() => _items = new(_itemTemplate, _itemsRoot, _manager);

    protected override void OnShow()
    {
    }

    protected override void OnHide()
    {
    }
}

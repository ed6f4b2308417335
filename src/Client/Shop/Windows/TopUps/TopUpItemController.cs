/*
 * Draws one reward of a top-up offer and passes a click on to the action it was last given. Init
 * must come first, as it keeps the manager that Show needs and attaches the click listener. Show
 * may then run repeatedly on the same cell, because it replaces only the stored action and the
 * looks.
 */
using Murvel.Client.Core;
using Murvel.Client.Interface;
using Murvel.Client.Items;
using Murvel.Model.Shop;
using Murvel.Platform.Objects;
using Murvel.Platform.Templates;
using Murvel.Platform.Ui;

namespace Murvel.Client.Shop;

/// <summary>One rung of a top-up offer: its reward, and how near the player is to it.</summary>
public sealed class TopUpItemController : ControllerBase, IInstantiableUiElement
{
    [Authored] private Button _button;
    [Authored] private Image _icon;
    [Authored] private CellCommonController _cellCommon;
    [Authored] private Text _threshold;
    [Authored] private ProgressBar _progressBar;
    [Authored] private SceneObject _available;
    [Authored] private SceneObject _claimed;

    private GameManager _manager = null!;
    private Action? _onClick;

    public void Init(GameManager manager)
    {
        _manager = manager;
        Listen(_button, nameof(Button.Clicked), () => _onClick?.Invoke());
    }

    public void Show(TopUpOfferItemModel model, Action onClick)
    {
        // A claimed reward gets no action, so clicking it does nothing; one still closed can be
        // opened to look inside.
        _onClick = model.State == TopUpItemState.Claimed ? null : onClick;
        // The first line stands for the whole reward, so the preview must hold at least one.
        var reward = model.Reward.Preview(_manager.RunningWorld)[0];
        _icon.SetSprite(reward.SpriteId);
        _cellCommon.Setup(_manager, reward);
        _threshold.SetNumber(model.MaxThreshold);
        _progressBar.Value = model.Progress;
        _available.SetActive(model.State == TopUpItemState.Available);
        _claimed.SetActive(model.State == TopUpItemState.Claimed);
    }
}

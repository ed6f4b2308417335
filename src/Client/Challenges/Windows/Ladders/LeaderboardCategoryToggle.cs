/*
 * Draws one ladder's tab and reports a click together with the ladder it holds. SetData stores the
 * model and decides on the badge; SetOn(true) hides the badge and tells the ladder manager that
 * the news was seen. SetData has to run before SetOn(true) or a click, since both use the stored
 * model.
 */
using Murvel.Client.Core;
using Murvel.Client.Interface;
using Murvel.Client.Items;
using Murvel.Model.Challenges;
using Murvel.Platform.Objects;
using Murvel.Platform.Templates;
using Murvel.Platform.Ui;

namespace Murvel.Client.Challenges;

/// <summary>A ladder's tab, with a badge until the player has seen what changed there.</summary>
public sealed class LeaderboardCategoryToggle : ControllerBase, ISelectableUiElement<LadderModel>
{
    [Authored] private Button _button;
    [Authored] private NotifyIconController _notify;
    [Authored] private Text _text;
    [Authored] private Image _image;
    [Authored] private SceneObject _chosen;

    private GameManager _manager = null!;
    private LadderModel _model = null!;

    public event Action<LadderModel>? Selected;

    private AbstractLadderManager Ladders => _manager.LadderManager;

    public void Init(GameManager manager)
    {
        _manager = manager;
        Listen(_button, nameof(Button.Clicked), () => Selected?.Invoke(_model));
    }

    public void SetData(LadderModel model)
    {
        _model = model;
        // One of the three is enough for a badge. The first two are marks that SetOn clears at the
        // manager, while the third is worked out from the current time.
        var hasNews = Ladders.NotificationController.HasNotification(model.Id) || Ladders.NeedStartNotify(model.Id)
            || model.State.IsStateEnded(_manager.TsNow.Now);
        _notify.SetCount(hasNews ? 1 : 0);
        _text.Term = model.ViewDescription.CategoryLocalizationId;
        _image.ShowSprite(model.ViewDescription.CategorySpriteId);
    }

    public void SetOn(bool isOn)
    {
        _chosen.SetActive(isOn);
        // A tab that is switched off keeps its badge, as its news has not been looked at.
        if (!isOn)
            return;

        _notify.SetVisible(false);
        Ladders.SetStartLadderNotified(_model);
        Ladders.NotificationController.RemoveNotification(_model.Id);
    }
}

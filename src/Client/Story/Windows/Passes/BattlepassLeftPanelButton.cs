using Murvel.Client.Core;
using Murvel.Client.Interface;
using Murvel.Client.Items;
using Murvel.Model.Story;
using Murvel.Platform.Objects;
using Murvel.Platform.Templates;
using Murvel.Platform.Ui;

namespace Murvel.Client.Story;

/// <summary>Leads to a pass or to the quest book, and counts the rewards that wait there.</summary>
public sealed class BattlepassLeftPanelButton : ControllerBase, IInstantiableUiElement
{
    [Authored] private Button _button;
    [Authored] private SceneObject _chosen;
    [Authored] private Image _icon;
    [Authored] private Text _name;
    [Authored] private NotifyIconController _notify;
    [Authored] private TutorialUiHighlight _highlight;

    private GameManager _manager = null!;
    private BattlepassModel? _battlepass;

    public void Init(GameManager manager)
    {
        _manager = manager;
        Listen(_button, nameof(Button.Clicked), () => manager.DialogsManager.ShowFullscreenDialog(
            _battlepass is null ? new QuestBookDialogContext() : new BattlepassDialogContext(_battlepass.Description.Id)));
    }

    public void Show(BattlepassModel battlepass, bool isCurrent)
    {
        _battlepass = battlepass;
        _highlight.Register(_manager.SceneController, $"ui_{battlepass.Description.Id}_button");
        ApplyVisibility();
        _icon.SetSprite(battlepass.Description.View.PanelButtonIcon);
        _name.Term = battlepass.Description.View.Name;
        Follow(battlepass, nameof(battlepass.OnChanged), battlepass.GetNotifyCount, isCurrent);
        if (Owner.ActiveInTree)
            ListenWhileShown(battlepass, nameof(battlepass.OnChanged), ApplyVisibility);
    }

    public void ShowQuestBook(bool isCurrent)
    {
        var quests = _manager.RunningWorld.QuestSystem;
        Follow(quests, nameof(quests.OnChange), quests.CountReadyToClaimRewardQuests, isCurrent);
        ListenWhileShown(
            quests, nameof(quests.OnQuestRewardCollected), (Quest _) => _notify.SetCount(quests.CountReadyToClaimRewardQuests()));
    }

    private void ApplyVisibility() => Owner.SetActive(!_battlepass!.Levels.GetLevel(_battlepass.Level).IsHidden);

    private void Follow(object source, string eventName, Func<int> count, bool isCurrent)
    {
        _chosen.SetActive(isCurrent);
        _notify.SetCount(count());
        EndListeningWhileShown();
        if (Owner.ActiveInTree)
            ListenWhileShown(source, eventName, () => _notify.SetCount(count()));
    }
}

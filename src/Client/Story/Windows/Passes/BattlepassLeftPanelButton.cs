/*
 * One button of the rail, able to stand for a pass, the quest book or the diary. Init hooks the
 * click; a Show method then sets the look and, through Follow, the chosen mark, the count and its
 * listener. Open asks for the dialog with whatever context the button holds at that moment.
 * Buttons can be filled repeatedly, so Follow first ends the listeners of the previous fill, and
 * further ones must be added after it.
 */
using Murvel.Client.Core;
using Murvel.Client.Interface;
using Murvel.Client.Items;
using Murvel.Model.Story;
using Murvel.Platform.Objects;
using Murvel.Platform.Templates;
using Murvel.Platform.Ui;

namespace Murvel.Client.Story;

/// <summary>Leads to a pass, the quest book or the diary, and counts the rewards that wait there.</summary>
public sealed class BattlepassLeftPanelButton : ControllerBase, IInstantiableUiElement
{
    [Authored] private Button _button;
    [Authored] private SceneObject _chosen;
    [Authored] private Image _background;
    [Authored] private Image _icon;
    [Authored] private Text _name;
    [Authored] private NotifyIconController _notify;
    [Authored] private TutorialUiHighlight _highlight;

    private GameManager _manager = null!;
    private BattlepassModel? _battlepass;
    /// <summary>
    /// The quest book relies on this default, as ShowQuestBook sets no context of its own.
    /// </summary>
    private Func<DialogContext> _getContext = static () => new QuestBookDialogContext();

    /// <summary>
    /// The mark itself is the record of the open page, and the dialog reads it to find the
    /// neighbours.
    /// </summary>
    public bool IsCurrent => _chosen.ActiveSelf;

    public void Init(GameManager manager)
    {
        _manager = manager;
        Listen(_button, nameof(Button.Clicked), Open);
    }

    public void Open() => _manager.DialogsManager.ShowFullscreenDialog(_getContext());

    public void Show(BattlepassModel battlepass, bool isCurrent)
    {
        _battlepass = battlepass;
        _getContext = () => new BattlepassDialogContext(battlepass.Description.Id);
        // Nobody is shown the way to where they are.
        if (isCurrent)
            _highlight.SetEnabled(false);
        _highlight.Register(_manager.SceneController, isCurrent ? "" : $"ui_{battlepass.Description.Id}_button");
        // Comes before Follow, which adds its listener only to an active button.
        ApplyVisibility();
        _icon.SetSprite(battlepass.Description.View.PanelButtonIcon);
        _name.Term = battlepass.Description.View.Name;
        Follow(battlepass, nameof(battlepass.OnChanged), battlepass.GetNotifyCount, isCurrent);
        // Added after Follow, which would otherwise remove it. A button hidden by now gets no
        // listener, so it takes another fill of the rail to bring it back.
        if (Owner.ActiveInTree)
            ListenWhileShown(battlepass, nameof(battlepass.OnChanged), ApplyVisibility);
    }

    public void ShowQuestBook(bool isCurrent)
    {
        var quests = _manager.RunningWorld.QuestSystem;
        Follow(quests, nameof(quests.OnChange), quests.CountReadyToClaimRewardQuests, isCurrent);
        // Collecting a reward raises an event of its own, so the count needs this second listener,
        // again placed after Follow.
        ListenWhileShown(
            quests, nameof(quests.OnQuestRewardCollected), (Quest _) => _notify.SetCount(quests.CountReadyToClaimRewardQuests()));
    }

    /// <summary>It hides while the player has no diary.</summary>
    public void ShowDiary(bool isCurrent)
    {
        var diary = _manager.RunningPlayer.SettlerDiary;
        _getContext = static () => new SettlerDiaryDialogContext();
        // Set before Follow, so that an absent diary is not listened to.
        Owner.SetActive(diary.IsOpen);
        _background.ShowSprite(diary.Description.SelectionDialogBackground);
        _icon.SetSprite(diary.Description.SelectionDialogIcon);
        _name.Term = diary.Description.SelectionDialogHeader;
        // Rewards waiting make the count at least 1: a counter of 0 becomes 1, while 3 stays 3.
        // They count without a check for inventory space.
        Follow(
            diary, nameof(diary.OnChapterCollected),
            () => Math.Max(diary.GetNotifyCounter(), diary.HasRewardsToCollect(checkInventorySpace: false) ? 1 : 0), isCurrent);
    }

    /// <summary>
    /// Needs the pass that Show stores, and goes by the hidden flag of the level the pass is at
    /// now.
    /// </summary>
    private void ApplyVisibility() => Owner.SetActive(!_battlepass!.Levels.GetLevel(_battlepass.Level).IsHidden);

    private void Follow(object source, string eventName, Func<int> count, bool isCurrent)
    {
        _chosen.SetActive(isCurrent);
        _notify.SetCount(count());
        // Without this, each refill would add another listener on top of the old ones, and old
        // sources could still overwrite the count.
        EndListeningWhileShown();
        if (Owner.ActiveInTree)
            ListenWhileShown(source, eventName, () => _notify.SetCount(count()));
    }
}

/*
 * Lists the running objectives of one tracked quest. OnQuestTracked decides which quest that is
 * and switches by DeactivateTracking and then ActivateTracking, which subscribes to the quest's
 * events. These lead to UpdateTrackedQuest, which deals the objectives out to the rows afresh.
 * Rows that are fading out are passed over there and free themselves when their time is up.
 */
using Murvel.Client.Core;
using Murvel.Model.Core;
using Murvel.Model.Story;
using Murvel.Platform.Objects;
using Murvel.Platform.Templates;
using Murvel.Platform.Ui;

namespace Murvel.Client.Interface;

/// <summary>The running objectives of the quest that the player tracks. One that is completed fades out before its row is reused.</summary>
public sealed class QuestsSidePanelController : HudPart
{
    private readonly Subscriptions _questEvents = new();

    /// <summary>"is_tracking", "is_complete", and "activate_tracking" when it first shows a quest.</summary>
    [Authored] private UiAnimator _animator;
    [Authored] private Text _title;
    [Authored] private SceneObject _itemsRoot;
    [Authored] private QuestsSidePanelRowController _itemPrefab;

    /// <summary>Sends the player back to who gave the quest.</summary>
    [Authored] private QuestsSidePanelRowController _finalItem;

    private InstantiableUiList<QuestsSidePanelRowController> _items = null!;
    private Quest? _currentQuest;
    /// <summary>
    /// Set when a quest starts to be tracked and used up by the next OnEnable, so that later ones
    /// do not play the activation again.
    /// </summary>
    private bool _activateOnNextEnable;

    protected override void OnInit()
    {
        _items = new(_itemPrefab, _itemsRoot, Manager);
        _finalItem.Init(Manager);
        Listen(World.QuestSystem, nameof(QuestSystem.OnQuestTracked), OnQuestTracked);
        Listen(typeof(Translator), nameof(Translator.OnLocalize), UpdateTrackedQuest);
        DeactivateTracking();
        if (World.QuestSystem.GetActiveQuests().FirstOrDefault(IsEligible) is { } tracked)
            ActivateTracking(tracked);
    }

    protected override void OnDispose()
    {
        _questEvents.End();
        _items.Dispose();
        _finalItem.Dispose();
    }

    protected override void OnEnable()
    {
        UpdateTrackedQuest();
        _animator.SetBool("activate_tracking", _activateOnNextEnable);
        _activateOnNextEnable = false;
    }

    /// <summary>
    /// The quest already shown does not count, so a repeated event for it does not restart the
    /// panel.
    /// </summary>
    private bool IsEligible(Quest quest) => quest != _currentQuest && quest.IsTracked && !World.QuestSystem.IsQuestHidden(quest);

    private void OnQuestTracked(Quest quest)
    {
        var isEligible = IsEligible(quest);
        // With A shown, B becoming tracked replaces it, and A losing its tracking empties the
        // panel. A being tracked again or B losing its tracking changes nothing.
        if (isEligible || (quest == _currentQuest && !quest.IsTracked))
            DeactivateTracking();
        if (isEligible)
            ActivateTracking(quest);
    }

    private void DeactivateTracking()
    {
        _currentQuest = null;
        _animator.SetBool("is_tracking", false);
        _questEvents.End();
        SetWanted(false);
    }

    /// <summary>
    /// The quest and the flag are set before SetWanted, because OnEnable reads both.
    /// </summary>
    private void ActivateTracking(Quest quest)
    {
        (_currentQuest, _activateOnNextEnable) = (quest, true);
        _animator.SetBool("is_tracking", true);
        _questEvents.Add(quest, nameof(Quest.OnUpdated), (Quest _) => UpdateTrackedQuest());
        _questEvents.Add(quest, nameof(Quest.OnCompleted), OnQuestCompleted);
        _questEvents.Add(quest, nameof(Quest.OnSubjectStarted), (Quest _, QuestSubjectModel _) => UpdateTrackedQuest());
        _questEvents.Add(quest, nameof(Quest.OnSubjectCompleted), OnSubjectCompleted);
        SetWanted(true);
        UpdateTrackedQuest();
    }

    private void OnQuestCompleted(Quest quest)
    {
        // Starts the fade before the refresh, which then leaves the last row alone; SetupCheckbox
        // would cancel the fade.
        if (quest is { IsComplete: true, Description.ComebackToGiverStr.Length: > 0 })
            _finalItem.AnimateHide();
        UpdateTrackedQuest();
    }

    private void OnSubjectCompleted(Quest quest, QuestSubjectModel subject)
    {
        if (_items.FirstOrDefault(row => row.Subject == subject) is { } row)
        {
            // A row that hides is left alone, and its counter has to tell the last step.
            row.UpdateView(subject);
            // Has to follow UpdateView, which clears the time at which the hiding started.
            row.AnimateHide();
        }
        UpdateTrackedQuest();
    }

    private void UpdateTrackedQuest()
    {
        // A change of language or OnEnable can come while no quest is tracked.
        if (_currentQuest is not { } quest)
            return;
        _title.Term = quest.Description.Header;
        if (quest.Description.ComebackToGiverStr is not { Length: > 0 } comeback)
            _finalItem.UpdateView(null);
        else if (!_finalItem.IsHiding())
            _finalItem.SetupCheckbox(comeback.ToLocalized());
        var running = new Queue<QuestSubjectModel>(
            quest.Subjects.Where(static subject => subject.IsSubscribed && !subject.LooksComplete()));
        // Runs past Count while objectives are left, and the list supplies further rows. With 3
        // rows, the second of them fading, and 3 objectives, the first and third row take two and
        // a fourth takes the last. Rows for which nothing is left get null and turn off.
        for (var i = 0; i < _items.Count || running.Count > 0; i++)
        {
            if (!_items[i].IsHiding())
                _items[i].UpdateView(running.TryDequeue(out var subject) ? subject : null);
        }
        _animator.SetBool("is_complete", quest.IsComplete);
    }
}

/*
 * Shows a quest banner with a list of its subjects, each row drawn by a small controller of its
 * own. Show first collects all texts and completion flags, then sizes the row list and fills it by
 * index. The list is created in OnInit, lives across calls of Show and is disposed with the view,
 * so rows are set up anew each time.
 */
using Murvel.Client.Items;
using Murvel.Model.Core;
using Murvel.Platform.Objects;
using Murvel.Platform.Templates;
using Murvel.Platform.Ui;

namespace Murvel.Client.Interface;

/// <summary>A quest's name and what is left to do in it.</summary>
public sealed class QuestUpdateNotifyView : NotifyView
{
    [Authored] private Text _questName;
    [Authored] private Image _questCategoryIcon;
    [Authored] private QuestUpdateNotifySubjectController _itemPrefab;
    [Authored] private SceneObject _itemsRoot;

    private InstantiableUiList<QuestUpdateNotifySubjectController> _items = null!;

    public override void Show(BattleNotificationModel model)
    {
        var quest = ((QuestNotificationModel)model).Quest;
        _questCategoryIcon.ShowSprite(References.QuestSystemDescription.GetNotificationIcon(quest.Description.Category));
        _questName.Term = quest.Description.Header;
        Manager.SoundManager.PlaySound(References.QuestSystemDescription.GetNotificationSound(quest.Notification));

        var rows = quest.SubjectsToAnnounce().Select(static subject => (Text: subject.GenerateDescription(), subject.IsComplete)).ToList();
        // The line about going back to the giver is added if it has text and the quest is complete
        // or has only subjects of group 0, which also holds for a quest without subjects. It is
        // passed as not complete, so it doesn't fade out.
        if (quest.Description.ComebackToGiverStr is { Length: > 0 } comeBack
            && (quest.IsComplete || quest.Subjects.All(static subject => subject.Description.Group == 0)))
            rows.Add((comeBack.ToLocalized(), false));
        // The count has to be prepared before rows are indexed: two subjects and the return line
        // need three.
        _items.PreparePrefabsCountIfNeeded(rows.Count);
        for (var i = 0; i < rows.Count; i++)
            _items[i].Setup(rows[i].Text, rows[i].IsComplete);
    }

    protected override void OnInit() => _items = new(_itemPrefab, _itemsRoot, Manager);

    protected override void OnDispose() => _items.Dispose();
}

/// <summary>A row of that banner; a completed one fades out.</summary>
public sealed class QuestUpdateNotifySubjectController : HudPart, IInstantiableUiElement
{
    [Authored] private Text _description;
    [Authored] private UiAnimator _animator;

    public void Setup(string text, bool isComplete)
    {
        _description.SetLocalizedText(text);
        // A row may still be playing an earlier animation, so that is stopped before the new
        // trigger.
        _animator.Stop();
        _animator.SetTrigger(isComplete ? "hiding" : "show");
    }
}

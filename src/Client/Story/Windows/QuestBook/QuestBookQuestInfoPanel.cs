/*
 * Shows a quest's texts, places, rewards and the steps known so far. Init builds the step list
 * once, and Setup then fills everything for a quest and starts a routine that scrolls to the last
 * step. A click on a step is only passed on through OnSubjectSelected, and the pinned step is read
 * from the battle pass system at each Setup.
 */
using System.Collections;
using Murvel.Client.Core;
using Murvel.Client.Interface;
using Murvel.Client.Items;
using Murvel.Client.Shop;
using Murvel.Model.Core;
using Murvel.Model.Story;
using Murvel.Platform.Objects;
using Murvel.Platform.Routines;
using Murvel.Platform.Templates;
using Murvel.Platform.Ui;

namespace Murvel.Client.Story;

/// <summary>A quest's story, its place, the steps that are known so far, and its rewards.</summary>
public sealed class QuestBookQuestInfoPanel : ControllerBase
{
    [Authored] private Text _questDescription;
    [Authored] private Text _questCompleteDescription;
    [Authored] private SceneObject _locationPanel;
    [Authored] private Text _locationLabel;
    [Authored] private ScrollView _itemsScroll;
    [Authored] private SceneObject _questSubjectsRoot;
    [Authored] private QuestSubjectItem _questSubjectPrefab;
    [Authored] private QuestRewardsPanel _rewardsPanel;

    private SelectableUiList<QuestSubjectItem, QuestSubjectModel> _questSubjects = null!;
    private GameManager _manager = null!;

    public event Action<QuestSubjectModel>? OnSubjectSelected;

    public void Init(GameManager manager)
    {
        _manager = manager;
        _questSubjects = new(_questSubjectPrefab, _questSubjectsRoot, manager);
        _rewardsPanel.Init(manager);
        Listen(_questSubjects, nameof(_questSubjects.Selected), (QuestSubjectModel subject) => OnSubjectSelected?.Invoke(subject));
    }

    /// <summary>None hides it.</summary>
    public void Setup(Quest? quest)
    {
        Owner.SetActive(quest is not null);
        if (quest is null)
            return;

        var world = _manager.RunningWorld;
        _questDescription.SetTerm(quest.Description.Description);
        // An unfinished quest passes null, so a text from a completed quest shown before doesn't
        // remain.
        _questCompleteDescription.ShowTerm(quest.IsComplete ? quest.Description.CompleteDescription : null);
        _rewardsPanel.Setup(quest);

        var places = quest.GetCurrentGlobalMapLocationIds().Select(id => NameOf(id, world.References)).ToList();
        _locationPanel.SetActive(places.Count > 0);
        _locationLabel.SetLocalizedText(string.Join(", ", places.Select(static name => name.ToLocalized())));

        var group = quest.GetCurrentGroup();
        // With the current group at 2, steps of groups 1 and 2 are listed and those of group 3 are
        // held back until the quest reaches them or is complete. Finished steps marked
        // HideWhenComplete are left out in either case.
        var steps = quest.Subjects
            .Where(step => (quest.IsComplete || step.Description.Group <= group) && !(step.Description.HideWhenComplete && step.IsComplete))
            .ToList();
        _questSubjects.Fill(steps, (row, step) => row.Setup(quest, step, step == world.BattlepassSystem.PinnedTask.QuestSubject));
        // The last row is the one to scroll to; without steps the index would be -1.
        if (steps.Count > 0)
            Run(Reveal(_questSubjects[steps.Count - 1]));
    }

    /// <summary>
    /// The global map is searched first, then the location histories; an id found in neither gives
    /// an empty name.
    /// </summary>
    private static string NameOf(string locationId, References references) =>
        references.GlobalMapLocations.GetValueOrDefault(locationId)?.Name
            ?? references.LocationsHistories.GetValueOrDefault(locationId)?.Name ?? "";

    private IEnumerator Reveal(QuestSubjectItem row)
    {
        // The rows were filled in this same frame, so the scroll waits for its end to work from
        // their positions after layout.
        yield return Wait.FrameEnd;
        _itemsScroll.Reveal((Rect)row.Transform);
    }
}

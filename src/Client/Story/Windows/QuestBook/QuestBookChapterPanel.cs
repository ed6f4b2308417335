/*
 * Shows a heading with rows of quests under it, and reports clicks on either as a QuestBookChoice
 * through Selected. Init builds the row list and ties up the events, after which Setup fills the
 * panel for a chapter and SetupOffers for a notice board, both by way of Fill. The _chapter field
 * holds the chapter shown, or null for the board, and the heading's handlers read it when they
 * fire.
 */
using Murvel.Client.Core;
using Murvel.Client.Interface;
using Murvel.Client.Items;
using Murvel.Model.Story;
using Murvel.Platform.Objects;
using Murvel.Platform.Stages;
using Murvel.Platform.Templates;
using Murvel.Platform.Ui;

namespace Murvel.Client.Story;

/// <summary>A chapter's heading over those of its quests that are running.</summary>
public sealed class QuestBookChapterPanel : ControllerBase, ISelectableUiElement<QuestBookChoice>
{
    [Authored] private Button _button;
    [Authored] private SelectionHandler _focus;
    [Authored] private SceneObject _numberPlate;
    [Authored] private Text _chapterNumber;
    [Authored] private Text _name;
    [Authored] private SceneObject _selectionFrame;
    [Authored] private SceneObject _complete;
    [Authored] private QuestItem _questItemPrefab;
    [Authored] private SceneObject _questItemsRoot;

    private SelectableUiList<QuestItem, QuestBookChoice> _questItems = null!;
    private GameManager _manager = null!;
    private QuestChapter? _chapter;

    public event Action<QuestBookChoice>? Selected;

    public void Init(GameManager manager)
    {
        _manager = manager;
        _questItems = new(_questItemPrefab, _questItemsRoot, manager);
        Listen(_questItems, nameof(_questItems.Selected), (QuestBookChoice choice) => Selected?.Invoke(choice));
        Listen(_button, nameof(Button.Clicked), () => Selected?.Invoke(new(_chapter, null)));
        Listen(_focus, nameof(SelectionHandler.OnSelected), () =>
        {
            // Focus counts as a choice only while gamepad navigation is moving. Gained in another
            // way it raises nothing here, and a click has its own handler above.
            if (manager.GamepadManager.GamepadNavigation.IsMoving)
                Selected?.Invoke(new(_chapter, null));
        });
    }

    public void Dispose()
    {
        EndListening();
        _questItems.Dispose();
    }

    public void Setup(QuestChapter chapter, bool isSelected, Quest? selectedQuest)
    {
        var description = chapter.Description;
        _chapter = chapter;
        _numberPlate.SetActive(description.ShowNumber);
        _chapterNumber.SetNumber(description.Number);
        // The mark of a finished chapter gives way while the chapter is selected.
        _complete.SetActive(chapter.IsComplete && !isSelected);
        // Quests that aren't active come back as null and OfType drops them, so a chapter with
        // three quest ids and one active quest gets one row.
        Fill(
            description.Name, [.. description.QuestIds.Select(_manager.RunningWorld.QuestSystem.GetActiveQuest).OfType<Quest>()], isSelected,
            selectedQuest);
    }

    /// <summary>Shows the quests of a notice board, which the player may take.</summary>
    public void SetupOffers(QuestPoolModel pool, bool isSelected, Quest? selectedQuest)
    {
        // A click on the heading now raises a choice with neither chapter nor quest, which the
        // dialog panel takes for the board itself.
        _chapter = null;
        _numberPlate.SetActive(false);
        _complete.SetActive(false);
        Fill(_manager.RunningWorld.QuestSystem.Description.QuestBoardHeader, [.. pool.QuestBoard], isSelected, selectedQuest);
    }

    private void Fill(string name, List<Quest> quests, bool isSelected, Quest? selectedQuest)
    {
        _name.Term = name;
        // The accent marks the heading whose quests include the selected one; a heading with other
        // quests gets ink, and one without quests is muted. A null selectedQuest just isn't found
        // in the list.
        _name.Color = Stage.Ui.Theme.Color(quests.Contains(selectedQuest!) ? "accent" : quests.Count > 0 ? "ink" : "muted");
        _selectionFrame.SetActive(isSelected);
        _questItemsRoot.SetActive(quests.Count > 0);
        _questItems.Fill(
            quests, (row, quest) => row.Setup(quest, quest == selectedQuest, quest == _manager.RunningWorld.BattlepassSystem.PinnedTask.Quest));
    }
}

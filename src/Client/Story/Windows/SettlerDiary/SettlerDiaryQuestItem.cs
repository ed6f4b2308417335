/*
 * Shows one quest of a chapter: its name, icon, text and progress. Setup takes the description
 * separately from the quest, so a row can be drawn before the quest exists. A click raises
 * Selected with the stored quest.
 */
using Murvel.Client.Core;
using Murvel.Client.Interface;
using Murvel.Client.Items;
using Murvel.Model.Story;
using Murvel.Platform.Objects;
using Murvel.Platform.Templates;
using Murvel.Platform.Ui;

namespace Murvel.Client.Story;

/// <summary>A quest of the diary, with what it still asks for. A click has the HUD follow it.</summary>
public sealed class SettlerDiaryQuestItem : ControllerBase, ISelectableUiElement<Quest>
{
    [Authored] private Button _button;
    [Authored] private Image _icon;
    [Authored] private Text _name;
    [Authored] private Text _step;
    [Authored] private Text _amount;
    [Authored] private SceneObject _selectionFrame;
    [Authored] private SceneObject _complete;

    private Quest? _quest;

    public event Action<Quest>? Selected;

    /// <summary>
    /// Setup leaves the button interactable only for an active quest, so a click does not meet a
    /// null one.
    /// </summary>
    public void Init(GameManager manager) => Listen(_button, nameof(Button.Clicked), () => Selected?.Invoke(_quest!));

    /// <param name="quest">Null before its chapter is open.</param>
    public void Setup(QuestDescription description, string icon, Quest? quest, bool isPinned)
    {
        _quest = quest;
        _icon.ShowSprite(icon);
        _name.Term = description.Header;
        _button.Interactable = quest is { IsActive: true };
        _selectionFrame.SetActive(isPinned);
        _complete.SetActive(quest is { IsComplete: true });

        var step = quest is { IsActive: true } ? quest.GetCurrentSubject() : null;
        // An active quest shows its current step, a complete one its closing text if it has one,
        // and others the general description.
        _step.SetLocalizedText(step?.GenerateDescription()
            ?? (quest is { IsComplete: true, Description.CompleteDescription: var done } ? done : description.Description).ToLocalized());
        _amount.Owner.SetActive(step?.IsAmount() == true);
        // The amount is visible only when there is a step, so step is not null here.
        if (_amount.Owner.ActiveSelf)
            _amount.ShowFraction(step!.GetCurrentAmount(), step.GetRequiredAmount());
    }
}

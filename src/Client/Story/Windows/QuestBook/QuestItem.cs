/*
 * A row for one quest in a list, filled by Setup. The button, focus reached by moving with keys,
 * and the pin button all raise Selected, and the listener elsewhere decides what follows. The
 * handlers read Quest when they fire, so a row that is set up again reports its new quest. A click
 * leaves the row's own look alone until the next Setup.
 */
using Murvel.Client.Core;
using Murvel.Client.Interface;
using Murvel.Model.Story;
using Murvel.Platform.Objects;
using Murvel.Platform.Templates;
using Murvel.Platform.Ui;

namespace Murvel.Client.Story;

public sealed class QuestItem : ControllerBase, ISelectableUiElement<QuestBookChoice>
{
    [Authored] private Text _questName;
    [Authored] private Button _button;
    [Authored] private SelectionHandler _focus;
    [Authored] private PinButton _pinButton;
    [Authored] private SceneObject _selectionFrame;
    [Authored] private SceneObject _complete;

    public event Action<QuestBookChoice>? Selected;

    [NotAuthored] public Quest? Quest { get; private set; }

    public void Init(GameManager manager)
    {
        Listen(_button, nameof(Button.Clicked), () => Selected?.Invoke(new(null, Quest)));
        // Keys choose a quest by moving onto it.
        Listen(_focus, nameof(SelectionHandler.OnSelected), () =>
        {
            // Focus that comes without navigation, as from code, is not taken for a choice.
            if (manager.GamepadManager.GamepadNavigation.IsMoving)
                Selected?.Invoke(new(null, Quest));
        });
        Listen(_pinButton, nameof(PinButton.Clicked), () => Selected?.Invoke(new(null, Quest, IsPinned: true)));
    }

    public void Select() => _button.Select();

    public void Setup(Quest quest, bool isSelected, bool isPinned)
    {
        Quest = quest;
        _questName.Term = quest.Description.Header;
        _complete.SetActive(quest.IsComplete);
        _selectionFrame.SetActive(isSelected);
        // A quest that is neither active nor complete gets no pin, even if its description allows
        // tracking.
        _pinButton.Show(quest.Description.TrackingEnabled && (quest.IsActive || quest.IsComplete), isPinned);
    }
}

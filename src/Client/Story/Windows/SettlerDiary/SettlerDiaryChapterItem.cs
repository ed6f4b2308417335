/*
 * A row for one page in the diary's list, filled by Setup and raising Selected with its page
 * number on a click or when keys move focus onto it. The number is kept in _page and read when the
 * event fires, so a reused row reports the page it shows now. The selection frame doubles as the
 * state behind IsSelected.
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

/// <summary>A chapter of the diary, or its last page, in the list of them.</summary>
public sealed class SettlerDiaryChapterItem : ControllerBase, ISelectableUiElement<int>
{
    [Authored] private Button _button;
    [Authored] private SelectionHandler _focus;
    [Authored] private Text _number;
    [Authored] private Text _name;
    [Authored] private SceneObject _selectionFrame;
    [Authored] private SceneObject _reward;
    [Authored] private SceneObject _collected;
    [Authored] private SceneObject _locked;

    private int _page;

    public event Action<int>? Selected;

    public bool IsSelected => _selectionFrame.ActiveSelf;

    public void Init(GameManager manager)
    {
        Listen(_button, nameof(Button.Clicked), () => Selected?.Invoke(_page));
        Listen(_focus, nameof(SelectionHandler.OnSelected), () =>
        {
            // Focus given by code, without navigation, must not turn the page.
            if (manager.GamepadManager.GamepadNavigation.IsMoving)
                Selected?.Invoke(_page);
        });
    }

    public void Select() => _button.Select();

    public void Setup(int page, string name, SettlerDiaryChapterStatus status, bool hasReward, bool isSelected)
    {
        _page = page;
        _number.SetNumber(page);
        _name.Term = name;
        _name.Color = Stage.Ui.Theme.Color(status == SettlerDiaryChapterStatus.Locked ? "muted" : "ink");
        _selectionFrame.SetActive(isSelected);
        _reward.SetActive(hasReward);
        // A reward still waiting wins over the collected mark: a page with status Collected and
        // hasReward true shows only the reward.
        _collected.SetActive(status == SettlerDiaryChapterStatus.Collected && !hasReward);
        _locked.SetActive(status == SettlerDiaryChapterStatus.Locked);
    }
}

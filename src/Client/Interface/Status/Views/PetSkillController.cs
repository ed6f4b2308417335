/*
 * Shows a work's icon and level, and keeps a tooltip model for both. Init must come before the
 * first selection, which plays a sound through the manager; Setup fills the view and can be called
 * again for other work. Subclasses change only the counter's text.
 */
using Murvel.Client.Core;
using Murvel.Client.Items;
using Murvel.Model.Home;
using Murvel.Model.Interface;
using Murvel.Platform.Objects;
using Murvel.Platform.Rendering;
using Murvel.Platform.Templates;
using Murvel.Platform.Ui;
using Murvel.Shared.Extensions;

namespace Murvel.Client.Interface;

/// <summary>The icon of a kind of work, with a level.</summary>
public class PetSkillController : ControllerBase, IInstantiableUiElement, ITooltipInfoProvider, ISelectHandler
{
    [Authored] private Image _icon;
    [Authored] private Text _counter;
    [Authored] private SceneObject _raisedMark;
    [Authored] private SceneObject _selectionFrame;

    /// <summary>While the pet can't do the work yet.</summary>
    [Authored] private Color _disabledIconColor = new(1, 1, 1, 0.4f);
    [Authored] private bool _hideCounter;

    private GameManager _manager = null!;
    private PetWorkTaskTooltipModel? _tooltip;

    public void Init(GameManager manager) => _manager = manager;

    /// <summary>
    /// Level 0 dims the icon and hides the counter; from level 1 the icon is white and the counter
    /// shows, unless _hideCounter is set.
    /// </summary>
    public void Setup(WorkTaskDescription work, WorkTaskLevelDescription level, bool isRaised = false)
    {
        _icon.SetSprite(work.View.Icon);
        _icon.Color = level.Level < 1 ? _disabledIconColor : Color.White;
        _counter.ShowText(level.Level < 1 || _hideCounter ? null : GetCounterText(level.Level));
        _raisedMark.SetActive(isRaised);
        // Built anew each time, so the tooltip matches the work and level last shown; before the
        // first Setup it is null.
        _tooltip = new PetWorkTaskTooltipModel(work, level);
    }

    public ITooltipModel? GetTooltipModel() => _tooltip;

    public void OnSelect()
    {
        _manager.SoundManager.PlayClickSound();
        _selectionFrame.SetActive(true);
    }

    public void OnDeselect() => _selectionFrame.SetActive(false);

    protected virtual string GetCounterText(int level) => level.ToStringLookup();
}

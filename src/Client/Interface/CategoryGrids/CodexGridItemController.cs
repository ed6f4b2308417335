/*
 * Shows one item in a cell and reports when it is chosen, by button or by keys. Init comes first,
 * then Show and Hide in turn, and Dispose last. Derived cells can follow their item through
 * OnSubscribe and OnUnsubscribe, and extend UpdateState, which runs on Show and again on each
 * change of selection.
 */
using Murvel.Client.Core;
using Murvel.Client.Items;
using Murvel.Platform.Objects;
using Murvel.Platform.Rendering;
using Murvel.Platform.Stages;
using Murvel.Platform.Templates;
using Murvel.Platform.Ui;

namespace Murvel.Client.Interface;

/// <summary>The cell of one item of a collection. A derived cell's template uses "kit/CategoryCell" with its own "kind".</summary>
public class CodexGridItemController : ControllerBase, ISelectableUiElement<ICodexItem>, ISelectHandler
{
    [Authored] private Text _title;
    [Authored] private Image? _icon;
    [Authored] private Button _button;
    [Authored] private CellRarityController _rarity;
    [Authored] private SceneObject _newBadge;
    [Authored] private SceneObject _bgSelected;
    [Authored] private SceneObject _bgInactive;
    [Authored] private SceneObject _lockIcon;
    [Authored] private GrayscaleImage? _grayscaleImage;
    [Authored] private Color _inactiveImageColor = new(1, 1, 1, 0.4f);

    public event Action<ICodexItem>? Selected;

    [NotAuthored] public ICodexItem? Model { get; private set; }

    protected GameManager Manager { get; private set; } = null!;

    public virtual void Init(GameManager manager)
    {
        Manager = manager;
        Listen(_button, nameof(Button.Clicked), OnSelect);
    }

    public virtual void Dispose()
    {
        Hide();
        EndListening();
    }

    public void Show(ICodexItem item)
    {
        Model = item;
        UpdateState(item);
        // Runs last, so an override finds Model set and the cell already drawn.
        OnSubscribe();
    }

    public void Hide()
    {
        // An override can still read Model here, as it is cleared only afterwards. The check keeps
        // a second Hide, such as the one from Dispose, from unsubscribing twice.
        if (Model is not null)
            OnUnsubscribe();
        Model = null;
    }

    public void SetSelected(bool value)
    {
        _bgSelected.SetActive(value);
        if (Model is not { } item)
            return;
        // The item hears of it before the refresh below, so a badge that it drops here disappears
        // at once.
        if (value)
            item.OnSelected();
        UpdateState(item);
    }

    /// <summary>Keys choose an item by moving onto it.</summary>
    public void OnSelect()
    {
        if (Model is { } item)
            Selected?.Invoke(item);
    }

    public virtual void UpdateState(ICodexItem item)
    {
        _title.Term = item.Name;
        // The icon and the grayscale image are optional: if one is missing, its line does nothing,
        // and the sprite isn't even looked up.
        _icon?.Sprite = Stage.Assets.GetSprite(item.Icon);
        _icon?.Color = item.IsLocked ? _inactiveImageColor : Color.White;
        _rarity.Setup(item.Rarity);
        _newBadge.SetActive(item.IsNew);
        _grayscaleImage?.SetGrayscaleActive(item.IsLocked);
        _bgInactive.SetActive(item.IsLocked);
        _lockIcon.SetActive(item.IsLocked);
    }

    /// <summary>The cell has got its item.</summary>
    protected virtual void OnSubscribe()
    {
    }

    protected virtual void OnUnsubscribe()
    {
    }
}

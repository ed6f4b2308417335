/*
 * A cell shows its ware but never moves it: it turns button presses and drags into events, and a
 * listener sets `Ware`. During a drag the source cell reports the movement and the release, while
 * the cell that receives the drop reports the pair.
 */
using Murvel.Platform.Objects;
using Murvel.Platform.Stages;
using Murvel.Platform.Templates;
using Murvel.Platform.Textures;
using Murvel.Platform.Ui;

namespace Murvel.Fixtures.Showcase;

/// <summary>A place for one thing, which can be dragged to another. With keys, one press takes it and the next puts it down.</summary>
public sealed class BagCell : Component, IDragHandler, IDropHandler
{
    [Authored] private Image _icon;
    [Authored] private Button _button;

    private Ware? _ware;

    public event Action<BagCell>? Used;

    public event Action<BagCell, PointerEvent>? Dragged;

    public event Action<BagCell>? Released;

    public event Action<BagCell, BagCell>? Dropped;

    public Ware? Ware
    {
        get => _ware;
        set
        {
            _ware = value;
            // Whoever sets the ware needn't refresh the icon.
            ShowWare();
        }
    }

    /// <summary>The thing seems to be lifted out.</summary>
    public void SetFaded(bool faded) => _icon.Color = _icon.Color.WithAlpha(faded ? 0.3f : 1);

    public void OnBeginDrag(PointerEvent pointer) => SetFaded(true);

    public void OnDrag(PointerEvent pointer) => Dragged?.Invoke(this, pointer);

    public void OnEndDrag(PointerEvent pointer)
    {
        // The icon becomes solid again wherever the drag ends, even if no cell took the thing.
        SetFaded(false);
        Released?.Invoke(this);
    }

    public void OnDrop(PointerEvent pointer)
    {
        // Dragged objects that have no `BagCell` are ignored.
        if (pointer.Dragged?.Get<BagCell>() is { } source)
            Dropped?.Invoke(source, this);
    }

    protected override void OnEnable()
    {
        // Paired with `OnDisable`, so that a cell shown again doesn't report each press twice.
        _button.Clicked += Use;
        ShowWare();
    }

    protected override void OnDisable() => _button.Clicked -= Use;

    private void ShowWare()
    {
        _icon.Sprite = _ware is null ? null : Stage.Assets.Load<Sprite>(_ware.Icon);
        // An empty cell turns the image off as well as taking its sprite away.
        _icon.Enabled = _ware is not null;
    }

    private void Use() => Used?.Invoke(this);
}

/*
 * `Show` fills the row with a ware, and a press on its button reports whichever ware it holds at
 * that moment. The same view can therefore be filled again and again without touching the button's
 * handler.
 */
using Murvel.Platform.Objects;
using Murvel.Platform.Stages;
using Murvel.Platform.Templates;
using Murvel.Platform.Textures;
using Murvel.Platform.Ui;

namespace Murvel.Fixtures.Showcase;

/// <summary>A row of the trading post's list.</summary>
public sealed class WareView : Component
{
    [Authored] private Image _icon;
    [Authored] private Text _title;
    [Authored] private Text _kind;
    [Authored] private Text _price;
    [Authored] private Button _button;

    public event Action<Ware>? Chosen;

    public Ware? Ware { get; private set; }

    public Button Button => _button;

    public void Show(Ware ware)
    {
        Ware = ware;
        _icon.Sprite = Stage.Assets.Load<Sprite>(ware.Icon);
        _title.Value = ware.Name;
        _kind.Value = ware.Kind;
        // Twelve characters hold any `int`, and the price is set without making a string.
        Span<char> digits = stackalloc char[12];
        ware.Price.TryFormat(digits, out var length);
        _price.SetText(digits[..length]);
    }

    protected override void OnEnable() => _button.Clicked += Choose;

    protected override void OnDisable() => _button.Clicked -= Choose;

    private void Choose()
    {
        // A row that hasn't been filled yet ignores presses.
        if (Ware is not null)
            Chosen?.Invoke(Ware);
    }
}

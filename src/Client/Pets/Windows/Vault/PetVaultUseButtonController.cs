using Murvel.Client.Core;
using Murvel.Client.Interface;
using Murvel.Client.Items;
using Murvel.Platform.Rendering;
using Murvel.Platform.Templates;
using Murvel.Platform.Ui;

namespace Murvel.Client.Pets;

/// <summary>The vault's large button.</summary>
public sealed class PetVaultUseButtonController : ControllerBase, ITooltipShowHandler, ITooltipHideHandler
{
    [Authored] private Button _button;
    [Authored] private Image _background;
    [Authored] private Text _text;

    /// <summary>Out in the valleys few would think of pressing a button that is off.</summary>
    [Authored] private Text _refusal;
    [Authored] private PetVaultButtonTheme _redTheme;
    [Authored] private PetVaultButtonTheme _specialTheme;

    public Button Button => _button;

    /// <param name="term">Of the label.</param>
    /// <param name="isRed">The press takes something away.</param>
    /// <param name="blockedReason">Ready to be shown; none lets it be used.</param>
    public void Show(string term, bool isRed, string? blockedReason)
    {
        var theme = isRed ? _redTheme : _specialTheme;
        (_text.Term, _text.Color, _background.Color) = (term, theme.Text, theme.Background);
        _button.SetBlocked(blockedReason);
        _refusal.ShowText(blockedReason?.Split('\n', 2) is [_, var explanation] ? explanation : null);
    }

    /// <summary>The button is lent from window to window, and not all of them use it.</summary>
    public void ClearRefusal() => _refusal.ShowText(null);

    /// <summary>The tooltip lies over the refusal, and says the same. The room for it stays, so that nothing moves.</summary>
    public void OnTooltipShown() => _refusal.Get<CanvasGroup>()!.Alpha = 0;

    public void OnTooltipHidden() => _refusal.Get<CanvasGroup>()!.Alpha = 1;
}

[Authored]
public sealed class PetVaultButtonTheme
{
    public Color Text { get; set; }

    public Color Background { get; set; }
}

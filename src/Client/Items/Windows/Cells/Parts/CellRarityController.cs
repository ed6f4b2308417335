/*
 * Turns a rarity into two strengths of one theme colour, a faint one for the glow and a stronger
 * one for the frame. Setup also switches the premium layout, which EnablePremiumLayout can force
 * on for other rarities.
 */
using Murvel.Client.Core;
using Murvel.Platform.Objects;
using Murvel.Platform.Rendering;
using Murvel.Platform.Templates;
using Murvel.Platform.Ui;
using Murvel.Shared.Data;

namespace Murvel.Client.Items;

/// <summary>Colours a cell by rarity: a frame, and a glow behind the picture.</summary>
public sealed class CellRarityController : ControllerBase
{
    [Authored] private Image _gradient;
    [Authored] private Image? _frame;
    [Authored] private SceneObject? _layoutPremium;

    public void Setup(Rarity rarity)
    {
        // This undoes an earlier EnablePremiumLayout unless the rarity is Premium, so that call
        // has to come after Setup.
        _layoutPremium?.SetActive(rarity == Rarity.Premium);
        ApplyColors(GetColors(rarity));
    }

    public void EnablePremiumLayout() => _layoutPremium?.SetActive(true);

    private RarityColors GetColors(Rarity rarity)
    {
        var color = ItemColors.Of(rarity, Stage);
        // Unknown hides both by zero alpha, and Common is held back at 0.14 and 0.3 against 0.36
        // and 0.9 for the rest.
        return rarity switch
        {
            Rarity.Unknown => new(color.WithAlpha(0), color.WithAlpha(0)),
            Rarity.Common => new(color.WithAlpha(0.14f), color.WithAlpha(0.3f)),
            _ => new(color.WithAlpha(0.36f), color.WithAlpha(0.9f)),
        };
    }

    private void ApplyColors(RarityColors colors)
    {
        _gradient.Color = colors.BackgroundGradient;
        _frame?.Color = colors.Frame;
    }

    private readonly record struct RarityColors(Color BackgroundGradient, Color Frame);
}

using Murvel.Client.Core;
using Murvel.Platform.Objects;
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
        var color = ItemColors.Of(rarity, Stage);
        var (glow, frame) = rarity switch
        {
            Rarity.Unknown => (0, 0),
            Rarity.Common => (0.14f, 0.3f),
            _ => (0.36f, 0.9f),
        };
        _gradient.Color = color.WithAlpha(glow);
        _frame?.Color = color.WithAlpha(frame);
        _layoutPremium?.SetActive(rarity == Rarity.Premium);
    }

    public void EnablePremiumLayout() => _layoutPremium?.SetActive(true);
}

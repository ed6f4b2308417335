using Murvel.Client.Core;
using Murvel.Platform.Templates;
using Murvel.Platform.Ui;

namespace Murvel.Client.Items;

/// <summary>The badge of jewellery: the first stat that it raises, and by how much.</summary>
public sealed class CellRingStatsController : ControllerBase
{
    private static readonly (string Id, string Icon)[] Stats =
        [("strength", "icon/sword"), ("stamina", "icon/shield"), ("dexterity", "icon/wind"), ("wisdom", "icon/book")];

    [Authored] private Image _icon;
    [Authored] private Text _amount;

    /// <param name="getStat">The value of a stat by its id; null hides the badge.</param>
    public void Setup(Func<string, float>? getStat)
    {
        foreach (var (id, icon) in Stats)
        {
            if (getStat?.Invoke(id) is not (> 0 and var value))
                continue;
            _icon.SetSprite(icon);
            _amount.SetNumber((int)value);
            Owner.SetActive(true);
            return;
        }

        Owner.SetActive(false);
    }
}

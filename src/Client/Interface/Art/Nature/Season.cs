using Murvel.Platform.Rendering;

namespace Murvel.Client.Interface;

/// <summary>What a valley is pinned to; the last two lie underground.</summary>
public enum Season { Thaw, Noon, Fall, Frost, Cave, Spirit }

/// <summary>The colours of a season.</summary>
/// <param name="Cap">What lies on top of stones: moss, lichen or snow.</param>
public sealed record SeasonPalette(Color Grass, Color Earth, Color Scree, Color Sand, Color Leaf, Color Stone, Color Cap)
{
    public static SeasonPalette Of(Season season) => season switch
    {
        Season.Thaw => Parse("#82a84a #bd9566 #9b9a90 #d8c48e #74ac42 #9b9893 #86a64c"),
        Season.Noon => Parse("#9ca044 #ac8058 #a09480 #e4c888 #5c9438 #a09684 #8c9838"),
        Season.Fall => Parse("#988048 #7c5c48 #7c7478 #c4a47c #d8742c #a06c5c #b88c70"),
        Season.Frost => Parse("#e4ecf4 #b4b4c0 #8892a4 #e0d4bc #4c8478 #8490a8 #f4f8fc"),
        Season.Cave => Parse("#383040 #ac9480 #847c84 #94846c #4c9c8c #948894 #7c7480"),
        _ => Parse("#7c7ca0 #9c98b8 #58547c #70a0b8 #58b8c0 #645890 #8c78c8"),
    };

    private static SeasonPalette Parse(string colors)
    {
        var all = Array.ConvertAll(colors.Split(' '), Color.Parse);
        return new SeasonPalette(all[0], all[1], all[2], all[3], all[4], all[5], all[6]);
    }
}

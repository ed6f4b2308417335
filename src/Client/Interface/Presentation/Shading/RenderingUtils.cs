using Murvel.Platform.Rendering;

namespace Murvel.Client.Interface;

public static class RenderingUtils
{
    /// <summary>Switches a keyword for all materials that don't have it themselves.</summary>
    public static void SetKeyword(this RenderWorld rendering, string keyword, bool isEnable) =>
        rendering.Globals.SetKeyword(keyword, isEnable);
}

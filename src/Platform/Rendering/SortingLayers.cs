namespace Murvel.Platform.Rendering;

/// <summary>The order in which transparent things are drawn, whatever their distance.</summary>
public static class SortingLayers
{
    private static readonly string[] Names =
        ["Background", "mm_Background", "mm_Ravine", "mm_Water", "mm_Rock", "Default", "Effects", "Overlay"];

    private static readonly int DefaultOrder = Array.IndexOf(Names, "Default");

    /// <summary>Unknown ones count as "Default".</summary>
    public static int OrderOf(string? name)
    {
        var order = name is null or "Default" ? -1 : Array.IndexOf(Names, name);
        return order < 0 ? DefaultOrder : order;
    }
}

namespace Murvel.Platform.Objects;

/// <summary>The layers by name. A mask has bit n set for layer n.</summary>
public static class Layers
{
    public const int All = -1;

    private static readonly string[] Names =
    [
        "Default", "RaycastBlocker", "RagdollPhysics", "Selection3d", "UI3d", "ShadowCasterDynamic",
        "DefaultSpecialLighting", "RenderObjects", "NavMesh", "TerrainBiomModificator", "UI", "TransparentFX", "Water",
    ];

    public static IReadOnlyList<string> Known => Names;

    /// <summary>-1 for a name that no layer has.</summary>
    public static int Find(string name) => Array.IndexOf(Names, name);

    public static int Mask(params ReadOnlySpan<string> names)
    {
        var mask = 0;
        foreach (var name in names)
        {
            var layer = Find(name);
            if (layer < 0)
                throw new ArgumentException($"no layer '{name}'", nameof(names));
            mask |= 1 << layer;
        }
        return mask;
    }
}

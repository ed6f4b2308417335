using System.Numerics;
using Murvel.Platform.Assets;
using Murvel.Platform.Meshes;
using Murvel.Platform.Rendering;
using Murvel.Platform.Textures;

namespace Murvel.Client.Interface;

/// <summary>Pictures of those who speak, drawn from their own meshes.</summary>
public static class Portraits
{
    // Lower than the light on things, whose shadow on a chin looks like stubble.
    private static readonly Vector3 ToLight = Vector3.Normalize(new Vector3(-0.45f, 0.3f, -0.85f));

    /// <summary>Head and shoulders; the parameters are those of <see cref="Humans.Human"/>.</summary>
    [Recipe("portrait/human")]
    public static Sprite Human(
        AssetStore assets, string[] parts, int skin = 0, int hair = 0, Expression expression = Expression.Neutral, int size = 256) =>
        Bust(Humans.Plan(assets, parts, skin, hair, expression), height: 1.6f, radius: 0.38f, size);

    /// <summary>What of <see cref="Human"/> takes a dye, in white and on its own, to be tinted.</summary>
    [Recipe("portrait/layer")]
    public static Sprite Layer(string[] parts, DyedPart dye, int size = 256) =>
        Bust(() => Humans.Separate(parts, dye), height: 1.6f, radius: 0.38f, size, Dye.Undyed);

    [Recipe("portrait/barometer")]
    public static Sprite Barometer(Expression expression = Expression.Neutral) =>
        Bust(() => MachineRecipes.Machine(MachineKind.Barometer, expression), height: 1.48f, radius: 0.44f, size: 256);

    private static Sprite Bust(Func<Mesh> build, float height, float radius, int size, Color? masked = null) =>
        new MeshPicture(build)
        {
            Yaw = 16, Pitch = 2, Focus = (new Vector3(0, height, 0), radius), ToLight = ToLight, Masked = masked,
        }.ToSprite(size);
}

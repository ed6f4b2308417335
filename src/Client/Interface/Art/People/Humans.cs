using Murvel.Client.Characters;
using Murvel.Platform.Animation;
using Murvel.Platform.Assets;
using Murvel.Platform.Meshes;
using Murvel.Platform.Rendering;

namespace Murvel.Client.Interface;

/// <summary>Whole people. Both genders share one rig, so hats, boots, packs and clips fit either.</summary>
public static class Humans
{
    /// <summary>1.8 metres tall, with a head large enough to be read from the game camera.</summary>
    [Recipe("rig/human")]
    public static Rig HumanRig()
    {
        var body = RigRecipes.Biped(height: 1.68f, build: 1.08f, head: 1.45f);
        var neck = body.Bones[body.Find("head")].Position;
        return FaceBones.AddTo(body, neck + BodyParts.OnHead(Faces.BetweenEyes), neck + BodyParts.OnHead(Faces.MiddleOfMouth));
    }

    /// <summary>Somebody whose look never changes.</summary>
    /// <param name="parts">Names of <see cref="BodyParts"/>.</param>
    /// <param name="skin">An index into the generator's skin colours; <paramref name="hair"/> likewise.</param>
    [Recipe("mesh/human")]
    public static Mesh Human(AssetStore assets, string[] parts, int skin = 0, int hair = 0, Expression expression = Expression.Neutral) =>
        Plan(assets, parts, skin, hair, expression)();

    /// <summary>What builds the same mesh on any thread.</summary>
    public static Func<Mesh> Plan(AssetStore assets, string[] parts, int skin, int hair, Expression expression)
    {
        var settings = assets.Load<SettingsContainer>(SettingsContainer.Address)
            ?? throw new FormatException("no colours for skin and hair");
        var (skinColor, hairColor) = (settings.SkinColors[skin], settings.HairColors[hair]);
        return () => Assemble(Array.ConvertAll(parts, part => BodyParts.Part(part, expression)), skinColor, hairColor);
    }

    /// <summary>The mesh with only the faces that take a dye in white; all others are <see cref="Dye.Undyed"/>.</summary>
    public static Mesh Separate(string[] parts, DyedPart part)
    {
        var whole = Mesh.Combine(Array.ConvertAll(parts, name => BodyParts.Part(name, Expression.Neutral)));
        Dye.Separate(whole.Vertices, part);
        return new Mesh(whole.Vertices, whole.Indices, skin: whole.Skin);
    }

    /// <summary>One dyed mesh with one material slot, so that a person is one draw call. The parts stay as they are.</summary>
    public static Mesh Assemble(IReadOnlyList<Mesh> parts, Color skin, Color hair)
    {
        var whole = Mesh.Combine(parts);
        Dye.Apply(whole.Vertices, skin, hair);
        return new Mesh(whole.Vertices, whole.Indices, skin: whole.Skin);
    }
}

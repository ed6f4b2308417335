/*
 * Turns the name of a body part into a mesh skinned to the human rig. Part looks among the faces
 * first and then in Others, whose actions add shapes to a new BodyShape; a name in neither throws
 * a FormatException with a suggestion. What is worn on a head is modelled at height 1 and passes
 * through PutOnHead, which scales it to metres and places it at the joint. HairUnder takes the
 * same hair factories but flattens their result for a hat. The tables are filled once, in the
 * order in which they are declared, and the later ones read the earlier fields.
 */
using System.Numerics;
using Murvel.Model.Characters;
using Murvel.Platform.Assets;
using Murvel.Platform.Meshes;
using Murvel.Platform.Rendering;
using Murvel.Shared.Checks;

namespace Murvel.Client.Interface;

/// <summary>Every part from which a person is put together, by name. All are skinned to <see cref="Humans.HumanRig"/>.</summary>
public static class BodyParts
{
    /// <summary>
    /// Must stay above FaceFeatures: static fields are set in textual order, so the table would
    /// otherwise read this colour before it has its value.
    /// </summary>
    private static readonly Color Brown = Color.Parse("#6b4226");
    public static readonly Vector3 HeadSize = new(0.44f, 0.415f, 0.43f);

    /// <summary>
    /// Faces have a table of their own because one set of features shapes four pieces: the face,
    /// its lids, its frown and, with the expression, its lips. What an entry leaves out takes the
    /// default of the record, so face_1 has eyes and nose of size 1 and no extras.
    /// </summary>
    private static readonly Dictionary<string, Faces.Features> FaceFeatures = new()
    {
        ["face_1"] = new(Brown, Jaw: 1.08f, Brow: -7),
        ["face_2"] = new(Tones.Navy, Jaw: 1.25f, Eye: 0.72f, Nose: 1.3f, Brow: 12, Scar: true),
        ["face_3"] = new(Tones.Green, Jaw: 1, Eye: 1.1f, Nose: 0.9f, Brow: -8, Freckles: true),
        ["face_4"] = new(Tones.Slate, Jaw: 0.95f, Eye: 0.85f, Nose: 1.45f, Brow: -4, Glasses: true),
        ["face_female_1"] = new(Brown, Jaw: 0.9f, Eye: 1.15f, Nose: 0.75f, Lashes: true),
        ["face_female_2"] = new(Tones.Teal, Jaw: 0.84f, Eye: 0.85f, Nose: 0.85f, Brow: 12, Lashes: true),
        ["face_female_3"] = new(Tones.Green, Jaw: 0.98f, Eye: 1.2f, Nose: 0.7f, Brow: -8, Lashes: true, Freckles: true),
        ["face_female_4"] = new(Tones.Blue, Jaw: 0.9f, Nose: 0.8f, Brow: 4, Lashes: true, Glasses: true),
    };

    /// <summary>
    /// Factories rather than finished shapes, since Add, Map and the like change a shape in place.
    /// A shared one would stay flattened after the first call of HairUnder.
    /// </summary>
    private static readonly Dictionary<string, Func<Shape>> Hair = new()
    {
        ["hair_1"] = Hairstyles.Tousled,
        ["hair_2"] = Hairstyles.Parted,
        ["hair_3"] = static () => Hairstyles.Curls(1),
        ["hair_4"] = Hairstyles.Crest,
        ["hair_5"] = Hairstyles.Topknot,
        ["hair_6"] = Hairstyles.Cropped,
        ["hair_female_1"] = Hairstyles.Ponytail,
        ["hair_female_2"] = static () => Hairstyles.Loose(0.1f),
        ["hair_female_3"] = Hairstyles.Braids,
        ["hair_female_4"] = static () => Hairstyles.Loose(-0.4f),
        ["hair_female_5"] = Hairstyles.Buns,
        ["hair_female_6"] = static () => Hairstyles.Curls(1.2f),
    };

    /// <summary>
    /// Must stay below Hair, which it reads while it is filled. A name that occurs twice makes the
    /// constructor throw, and then the whole class can't be used. Shapes are made when a part is
    /// asked for, not here.
    /// </summary>
    private static readonly Dictionary<string, Action<BodyShape>> Others = new(
    [
        .. Hair.Select(static hair => OnHead(hair.Key, hair.Value)),
        OnHead("beard_1", Faces.Moustache),
        OnHead("beard_2", static () => Faces.Beard(0.06f)),
        OnHead("beard_3", static () => Faces.Beard(0.34f).Add(Faces.Moustache())),
        OnHead("goggles", Headgear.Goggles),
        OnHead("circlet", Headgear.Circlet),
        .. Enumerable.Range(1, 4).Select(static tier => OnHead($"mask_{tier}", () => Headgear.Mask(tier))),

        OnHead("hat_1", Headgear.Souwester),
        OnHead("hat_2", Headgear.SunHelmet),
        OnHead("hat_3", Headgear.MistHood),
        OnHead("hat_4", Headgear.FrostVisor),
        .. Hat("forecaster", Headgear.GaugeCap),
        .. Hat("surveyor", static () => Headgear.Bowler(Tones.Slate, Tones.Signal)),
        .. Hat("locksmith", static () => Headgear.PeakedCap(Tones.Olive)),
        .. Hat("pedlar", Headgear.UmbrellaHat),

        .. Clothes("0", Outfits.Crew),
        .. Clothes("1", Outfits.Oilskin),
        .. Clothes("2", Outfits.Noonday),
        .. Clothes("3", Outfits.Rustleaf),
        .. Clothes("4", Outfits.Polar),
        .. Clothes("forecaster", Outfits.Forecaster),
        .. Clothes("surveyor", Outfits.Surveyor),
        .. Clothes("locksmith", Outfits.Locksmith),
        .. Clothes("pedlar", Outfits.Pedlar),
        .. Clothes("smith", Outfits.Smith),
        .. Clothes("jeweler", Outfits.Jeweler),

        new("boots_0", static body => Figure.Shoe(body, Palette.Leather, Tones.Linen, Palette.Leather, top: 0.23f, bulk: 0.92f)),
        new("boots_1", static body => Figure.Shoe(body, Tones.Green, Tones.Oilskin, Tones.Green, top: 0.39f)),
        new("boots_2", static body => Figure.Shoe(body, Palette.Wood, Tones.Red, Palette.Iron, top: 0.3f, bulk: 1.05f)),
        new("boots_3", static body => Figure.Shoe(body, Tones.Umber, Tones.Brass, Tones.Chrome, top: 0.42f, bulk: 1.08f)),
        new("boots_4", static body => Figure.Shoe(body, Tones.Navy, Tones.Snow, Tones.Ice, top: 0.38f, bulk: 1.22f, spikes: true)),

        OnBack("1_common", Backpacks.Satchel),
        OnBack("1_survey", Backpacks.Surveyor),
        OnBack("2_common", Backpacks.Picnic),
        OnBack("3_common", Backpacks.Forager),
        OnBack("5_uncommon", Backpacks.Expedition),
        OnBack("3_premium_exp", Backpacks.Scholar),
        OnBack("3_premium_harvest", Backpacks.Harvester),
        OnBack("3_premium_hp", Backpacks.Medic),
        OnBack("3_premium_teleport", Backpacks.Tailwind),
        OnBack("pedlar", Backpacks.Pedlar),
    ]);

    /// <summary>Skin and hair are left for <see cref="Dye"/> to colour.</summary>
    /// <param name="expression">Only faces show it.</param>
    [Recipe("mesh/body_part")]
    public static Mesh Part(string name, Expression expression = Expression.Neutral)
    {
        // A new body for each call, because the actions add to it.
        var body = new BodyShape(Humans.HumanRig());
        if (FaceFeatures.TryGetValue(name, out var features))
        {
            // The face follows the head. The other three pieces get bones of their own, so that an
            // animation can move them out of the skull independently. They are built for each
            // expression, but just the face depends on it.
            PutOnHead(body, Faces.Face(features, expression));
            PutOnHead(body, Faces.ClosedLids(features), FaceBones.Lids);
            PutOnHead(body, Faces.OpenMouth(), FaceBones.Speech);
            PutOnHead(body, Faces.Frown(features), FaceBones.Frown);
        }
        else if (Others.TryGetValue(name, out var add))
            add(body);
        else
            throw new FormatException($"no body part '{name}'{Spelling.Suggest(name, FaceFeatures.Keys.Concat(Others.Keys))}");
        return body.ToMesh();
    }

    /// <summary>
    /// Goggles, circlets and masks are worn on the head too, but don't count as hats.
    /// </summary>
    public static bool IsHat(string name) => name.StartsWith("hat_", StringComparison.Ordinal);

    /// <summary>What a hat leaves of a hairstyle. Null if the other part is none.</summary>
    public static Mesh? HairUnder(string hat, string part)
    {
        // Looks up hairstyles alone: a beard or a face gives null here, as does an unknown name.
        if (!Hair.TryGetValue(part, out var make))
            return null;
        var body = new BodyShape(Humans.HumanRig());
        // Hats 3 and 4 enclose the head down to the neck. Any other name is treated as a hat with
        // a brim, which leaves the hair below it hanging.
        PutOnHead(body, Hairstyles.Flatten(make(), underHood: hat is "hat_3" or "hat_4"));
        return body.ToMesh();
    }

    /// <summary>From the joint of the head to a point of one whose height is 1.</summary>
    public static Vector3 OnHead(Vector3 point) => point * HeadSize - new Vector3(0, 0.02f, 0);

    /// <summary>
    /// Scaling comes before moving, or the position of the joint would be scaled as well. This
    /// matches the public OnHead: the chin at y = 0 ends up 2 cm below the joint and the crown at y
    /// = 1 ends up 0.395 m above it. The place is measured from the head whatever the bone; the
    /// bone decides what carries the shape.
    /// </summary>
    private static void PutOnHead(BodyShape body, Shape shape, string bone = "head") =>
        body.Add(shape.Scale(HeadSize.X, HeadSize.Y, HeadSize.Z).Move(body.At("head") + OnHead(default(Vector3))), bone);

    private static KeyValuePair<string, Action<BodyShape>> OnHead(string name, Func<Shape> make) =>
        new(name, body => PutOnHead(body, make()));

    /// <summary>
    /// "1_common" becomes "backpack_1_common". The offset puts the pack's origin about 1 cm inside
    /// the back of an unpadded trunk, which Figure gives a half depth of about 0.14 at this height.
    /// It is the same for all outfits, so thicker padding covers more of the pack.
    /// </summary>
    private static KeyValuePair<string, Action<BodyShape>> OnBack(string name, Func<Shape> make) =>
        new($"backpack_{name}", body => body.Add(make().Speckle(1, 0.04f).Move(0, 1.17f, -0.125f), "chest"));

    /// <summary>For people who never take it off: it brings the hair that shows below it.</summary>
    private static KeyValuePair<string, Action<BodyShape>>[] Hat(string name, Func<Shape> make) =>
    [
        OnHead($"hat_{name}", () => make().Add(Hairstyles.UnderHat(isLong: false))),
        OnHead($"hat_female_{name}", () => make().Add(Hairstyles.UnderHat(isLong: true))),
    ];

    /// <summary>
    /// One outfit yields two entries: "smith" becomes body_smith and body_female_smith, which
    /// differ in the gender passed to Dress.
    /// </summary>
    private static KeyValuePair<string, Action<BodyShape>>[] Clothes(string name, Outfit outfit) =>
    [
        new($"body_{name}", body => Figure.Dress(body, outfit, Gender.Male)),
        new($"body_female_{name}", body => Figure.Dress(body, outfit, Gender.Female)),
    ];
}

/*
 * Holds the permitted genders, colours and body parts, and offers two ways to use them: the
 * Default members take the first entry of each list, while the Evaluate methods draw with a random
 * that the caller supplies. Body parts are grouped by position once, in the constructor, so that a
 * draw can't put two parts in one place.
 */
using Murvel.Model.Characters;
using Murvel.Model.Core;
using Murvel.Shared.Serialization;

namespace Murvel.Model.Pets;

/// <summary>The looks from which a new character draws its own.</summary>
public sealed class AvatarViewCustomizationDescription
{
    private readonly List<int> _genders;
    private readonly List<int> _skinColors;
    private readonly List<int> _hairColors;
    /// <summary>
    /// Stays empty when the data lists no body parts, and EvaluateBodyparts then returns an empty
    /// list.
    /// </summary>
    private readonly List<List<CustomizationPartDescription>> _partsByPosition = [];

    public AvatarViewCustomizationDescription(RawNode node, References references)
    {
        _genders = node.GetIntList("gender");
        _skinColors = node.GetIntList("skin_color");
        _hairColors = node.GetIntList("hair_color");
        if (!node.ContainsKey("bodyparts"))
            return;

        var parts = references.Customization.Parts.GetAll(node, "bodyparts");
        // GroupBy keeps the order of the data, for the positions and within each, so the first
        // part listed for a position becomes its default below.
        _partsByPosition.AddRange(parts.GroupBy(part => part.Position).Select(position => position.ToList()));
        DefaultBodyparts = _partsByPosition.ConvertAll(position => position[0]);
    }

    public int DefaultGender => _genders.FirstOrDefault();
    public int DefaultSkinColor => _skinColors.FirstOrDefault();
    public int DefaultHairColor => _hairColors.FirstOrDefault();
    /// <summary>
    /// Null when the data has no "bodyparts" key. The defaults are chosen without regard to gender,
    /// unlike the drawn parts.
    /// </summary>
    public List<CustomizationPartDescription>? DefaultBodyparts { get; }

    public int EvaluateGender(Random random) => Draw(_genders, random);

    public int EvaluateSkinColor(Random random) => Draw(_skinColors, random);

    public int EvaluateHairColor(Random random) => Draw(_hairColors, random);

    /// <summary>A part for each position that offers the gender a choice.</summary>
    public List<CustomizationPartDescription> EvaluateBodyparts(Gender gender, Random random) =>
    [
        .. from position in _partsByPosition
           let fitting = position.FindAll(part => part.CheckBodypart(gender))
           where fitting.Count > 1
           select fitting[random.Next(fitting.Count)],
    ];

    /// <summary>
    /// An empty list gives 0 without using the random, whereas a list of one still consumes a
    /// number. With a seeded random, adding the first value to a list therefore shifts the draws
    /// that follow.
    /// </summary>
    private static int Draw(List<int> values, Random random) => values.Count == 0 ? 0 : values[random.Next(values.Count)];
}

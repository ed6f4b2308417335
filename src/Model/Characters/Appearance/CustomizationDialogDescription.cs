/*
 * Sorts the parts of the face, hair and beard positions into lists by gender, once, when it is
 * built. Each list of parts has a matching list of selector options, made from the same parts in
 * the same order, so an index into one fits the other. The customization must have its positions
 * and parts filled in first.
 */
namespace Murvel.Model.Characters;

/// <summary>The parts that the appearance window offers, by gender. A part for any gender is listed as male.</summary>
public sealed class CustomizationDialogDescription
{
    public CustomizationDialogDescription(CustomizationDescription customization)
    {
        var positions = customization.CustomizationPositions;
        (Face, Hair, Beard) = (positions["face"], positions["hair"], positions["beard"]);
        (Faces, Hairs, Beards) = (PartsAt(Face), PartsAt(Hair), PartsAt(Beard));
        (FacesOptions, HairsOptions, BeardsOptions) = (OptionsOf(Faces), OptionsOf(Hairs), OptionsOf(Beards));

        Dictionary<Gender, List<CustomizationPartDescription>> PartsAt(CustomizationPositionDescription position)
        {
            var offered = customization.Parts.Values.Where(part => part.Position == position && part.DialogOption is not null);
            // Each declared gender gets an entry, even if its list is empty, so a lookup doesn't
            // fail. With two male faces and one for any gender, the male list holds three and the
            // female list none.
            return Enum.GetValues<Gender>().ToDictionary(gender => gender, gender => offered.Where(part => part.Gender == gender).ToList());
        }
    }

    public CustomizationPositionDescription Face { get; }

    public CustomizationPositionDescription Hair { get; }

    public CustomizationPositionDescription Beard { get; }

    public IReadOnlyDictionary<Gender, List<CustomizationPartDescription>> Faces { get; }

    public IReadOnlyDictionary<Gender, List<CustomizationPartDescription>> Hairs { get; }

    public IReadOnlyDictionary<Gender, List<CustomizationPartDescription>> Beards { get; }

    public IReadOnlyDictionary<Gender, List<CircularSelectorOption>> FacesOptions { get; }

    public IReadOnlyDictionary<Gender, List<CircularSelectorOption>> HairsOptions { get; }

    public IReadOnlyDictionary<Gender, List<CircularSelectorOption>> BeardsOptions { get; }

    private static Dictionary<Gender, List<CircularSelectorOption>> OptionsOf(
        IReadOnlyDictionary<Gender, List<CustomizationPartDescription>> parts) =>
        parts.ToDictionary(at => at.Key, at => at.Value.Select(part => part.DialogOption).OfType<CircularSelectorOption>().ToList());
}

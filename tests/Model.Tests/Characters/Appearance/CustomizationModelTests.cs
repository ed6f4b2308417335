/*
 * Checks how a character's saved looks are edited, offered and loaded, against the customization
 * content of the test references. The first test drives a CustomizationModel over a saved record
 * and counts its announcements, the second reads the dialog's options for each gender, and the
 * third loads a record that names an unknown part.
 */
using Murvel.Model.Characters;
using Murvel.Shared.Data;

namespace Murvel.Model.Tests.Characters;

public class CustomizationModelTests
{
    private static CustomizationDescription Looks => TestContent.References.Customization;

    [Fact]
    public void OnlyARealChangeIsSavedAndAnnounced()
    {
        var data = new CustomizationData { Bodyparts = ["face_2", "hair_4"], Shiny = 1 };
        var (model, changes) = (new CustomizationModel(data, Looks), 0);
        model.OnChange += () => changes++;
        model.ApplyV2(Gender.Male, 0, 0, model.Bodyparts);
        Assert.Equal(0, changes);
        model.ApplyV2(Gender.Male, 0, 3, model.Bodyparts);
        // Same parts in another order: order counts as a change, so this is the second
        // announcement.
        model.ApplyV2(Gender.Male, 0, 3, [.. model.Bodyparts.Reverse()]);
        Assert.Equal(["hair_4", "face_2"], data.Bodyparts);
        Assert.Equal((2, 3, 1), (changes, data.HairColor, data.Shiny));
        // Parts and colour match the record, but Shiny is 0 here and 1 there, which is enough to
        // differ.
        Assert.True(model.HasChanges(new CustomizationData { Bodyparts = [.. data.Bodyparts], HairColor = 3 }));
    }

    [Fact]
    public void TheWindowOffersEachGenderItsOwnParts()
    {
        Assert.All(Enum.GetValues<Gender>(), gender => Assert.Equal(6, Looks.Dialog.HairsOptions[gender].Count));
        Assert.Empty(Looks.Dialog.Beards[Gender.Female]);
        Assert.DoesNotContain(Looks.Dialog.Faces[Gender.Female], part => part.CheckBodypart(Gender.Male));
    }

    [Fact]
    public void AHairstyleThatIsGoneDoesNotFailTheLoad()
    {
        // The unknown part is logged as an error and replaced by one at the hair position, so
        // Bodyparts[0] still exists.
        ExpectedLog.Error("instead retired");
        Assert.Same(
            Looks.Dialog.Hair, new CustomizationModel(new CustomizationData { Bodyparts = ["retired"] }, Looks).Bodyparts[0].Position);
    }
}

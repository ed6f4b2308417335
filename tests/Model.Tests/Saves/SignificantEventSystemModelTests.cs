/*
 * Checks that acknowledging event 2 drops entries 1 and 2 and one without a leading number,
 * leaving later ones untouched.
 */
namespace Murvel.Model.Tests.Saves;

public class SignificantEventSystemModelTests
{
    [Fact]
    public void DropsWhatTheServerHasProcessed()
    {
        var data = new SignificantEventSystemData { EventsPacked = ["damaged", "1,9,0.5,7,a", "2,9,0.5,7,b,c", "3,9,0.5,7,", "4,9,0.5,7,4"] };
        new SignificantEventSystemModel(data).EventProcessed(2);
        Assert.Equal(["3,9,0.5,7,", "4,9,0.5,7,4"], data.EventsPacked);
    }
}

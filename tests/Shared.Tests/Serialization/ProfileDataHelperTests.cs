/*
 * Checks that a significant event packs into one comma-separated line and unpacks to an equal
 * record, even with a comma in its last field.
 */
using Murvel.Shared.Data;
using Murvel.Shared.Serialization;

namespace Murvel.Shared.Tests.Serialization;

public class ProfileDataHelperTests
{
    [Fact]
    public void EventsPackIntoOneLine()
    {
        var data = new SignificantEventData { Index = 1, BuildNumber = 20, Ts = 1700000000.9, Revision = 3000000000, Data = "a,b" };

        string text = ProfileDataHelper.PackSignificantEventData(data);
        // Packing cuts 1700000000.9 to whole seconds, so the expected record must lose its
        // fraction too.
        data.Ts = 1700000000;

        Assert.Equal("1,20,1700000000,3000000000,a,b", text);
        RecordComparer.AssertEqual(data, ProfileDataHelper.UnpackSignificantEventData(text));
    }
}

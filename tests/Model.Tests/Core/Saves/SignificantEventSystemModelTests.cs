/*
 * Tests how the packed log of significant events gets shorter: when the server reports what it has
 * processed, and on load by the limits of the personal config. Both read the leading number of an
 * entry as its index.
 */
using Murvel.Shared.Data;

namespace Murvel.Model.Tests.Core;

public class SignificantEventSystemModelTests
{
    private readonly TestWorld _test = new();

    private List<string> Events => _test.Profile.Player.SignificantEventSystem.EventsPacked;

    [Fact]
    public void DropsWhatTheServerHasProcessed()
    {
        // "damaged" has no index and goes too, while entries with an empty or a short tail stay.
        Events.AddRange(["damaged", "1,9,0.5,7,a", "2,9,0.5,7,b,c", "3,9,0.5,7,", "4,9,0.5,7,4"]);
        _test.Player.SignificantEventSystem.EventProcessed(2);
        Assert.Equal(["3,9,0.5,7,", "4,9,0.5,7,4"], Events);
    }

    [Theory]
    [InlineData(0, 0, 0, 5)]
    [InlineData(3, 0, 0, 2)]
    [InlineData(0, 1, 0, 1)]
    [InlineData(0, 0, 200, 3)]
    public void TrimsTheLogToTheServersLimitsOnLoad(int processed, int maxCount, int playingTimeRange, int kept)
    {
        // The fourth field runs from 100 to 500. With a revision of 500 and a range of 200, the
        // entries at 300, 400 and 500 stay. A limit of 0 trims nothing.
        List<string> saved = [.. Enumerable.Range(1, 5).Select(index => $"{index},9,0,{index * 100},a,b")];
        Events.AddRange(saved);
        _test.Profile.Player.LastSaveRevision = 500;
        _test.PersonalConfig.SignificantSystemConfig = new SignificantSystemConfigData
        {
            EventProcessed = processed, MaxEventCount = maxCount, ActualPlayingTimeRange = playingTimeRange,
        };
        _test.Reload();
        Assert.Equal(saved.TakeLast(kept), Events);
    }
}

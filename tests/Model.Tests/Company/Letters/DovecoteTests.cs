/*
 * Checks when letters in the dovecote become readable, both when scheduled directly and when a
 * resource sets their time.
 */
namespace Murvel.Model.Tests.Company;

public class DovecoteTests
{
    private const string Cave = "sprit_cave";

    [Theory]
    [InlineData(-1, false, 0, 0)]
    [InlineData(-1, true, 1, 0)]
    [InlineData(0, false, 1, 0)]
    [InlineData(1, false, 0, 1)]
    public void ALetterArrivesAtItsTime(double delay, bool forceShow, int waiting, int scheduled)
    {
        var test = new TestWorld();
        // A letter due right now has arrived. One already overdue is dropped, counting as neither
        // waiting nor scheduled, unless forceShow keeps it.
        test.Player.DovecoteModel.ScheduleMessage(Cave, test.Clock.Now + delay, forceShow);
        test.Reload();

        Assert.Equal(
            (waiting, scheduled), (test.Player.DovecoteModel.GetMessagesCount(), test.Player.DovecoteModel.GetScheduledMessagesCount()));
    }

    [Fact]
    public void AResourceSchedulesItsLetterAndTheOldestIsReadFirst()
    {
        var test = new TestWorld("""{ "dovecote": { "messages": { "reminder": { "resource_id": "ads_count" } } } }""");
        var dovecote = test.Player.DovecoteModel;
        dovecote.ScheduleMessage(Cave, test.Clock.Now + 20, forceShow: false);
        // The resource's amount is the delivery time, so this letter is due ten seconds before the
        // cave's although it was scheduled later.
        test.Award($$"""{ "type": "set_resource", "resource": "ads_count", "amount": {{(int)test.Clock.Now + 10}} }""");
        test.Clock.Now += 30;

        Assert.Equal(["reminder", Cave, null], Enumerable.Range(0, 3).Select(_ => dovecote.PopMessage()?.Id));
    }
}

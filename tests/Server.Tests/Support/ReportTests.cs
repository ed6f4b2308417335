/*
 * Sends player reports to a test server and checks which files are kept, that a failed report
 * leaves no folder, and how many a player may send. InitializeAsync starts a server that takes
 * three reports an hour and logs in one account, whose path the tests put before the command.
 * SendAsync posts a report with a summary alone and returns the error, or null when it was
 * accepted.
 */
using System.Text.Json.Nodes;
using Murvel.Server.Support;

namespace Murvel.Server.Tests.Support;

public sealed class ReportTests : IAsyncLifetime
{
    private TestServer _server = null!;
    private string _account = null!;

    public async ValueTask InitializeAsync()
    {
        _server = await TestServer.StartAsync(options => options with { ReportsPerHour = 3 });
        _account = await _server.LoginAsync();
    }

    public ValueTask DisposeAsync() => _server.DisposeAsync();

    [Fact]
    public async Task KeepsWhatItKnowsAndNoOtherFile()
    {
        // The log arrives under a file name that climbs out of the folder, and the last part has a
        // field name nobody asked for. The first must be stored as log.txt and the second dropped.
        var form = new MultipartFormDataContent
        {
            { new StringContent("It rained"), "summary" },
            { new StringContent("""{"brk_location":"field"}"""), "facts" },
            { new ByteArrayContent([1, 2]), "log", "../../evil.sh" },
            { new ByteArrayContent([3]), "../escape", "escape" },
        };
        var id = (string)(await _server.PostAsync(_account + "send_report", form))["id"]!;

        var folder = Path.Combine(_server.DataFolder, "reports", id);
        Assert.Equal(["log.txt", "report.json"], Directory.GetFiles(folder).Select(Path.GetFileName).Order());
        var text = JsonNode.Parse(File.ReadAllText(Path.Combine(folder, "report.json")))!;
        // The uid is the second segment of main/uid/key/, so the report names the account that
        // sent it.
        Assert.Equal(("It rained", _account.Split('/')[1]), ((string?)text["summary"], (string?)text["uid"]));
    }

    /// <summary>As when the disk is full. Empty folders would push out the reports that are there.</summary>
    [Fact]
    public void AReportThatCannotBeKeptLeavesNothingBehind()
    {
        // A second store works on the server's data folder, so Add can be called directly with
        // names that the web command would not pass on.
        using var reports = new ReportStore(new GameServerOptions { DataFolder = _server.DataFolder });
        // A name of 300 characters is longer than the 255 that common file systems take, so Add
        // fails with a good file listed before the bad one. The folder begun for them must be gone
        // afterwards.
        Assert.ThrowsAny<IOException>(() => reports.Add([("report.json", [1]), (new string('x', 300), [2])]));
        Assert.Empty(Directory.GetDirectories(Path.Combine(_server.DataFolder, "reports")));
    }

    [Fact]
    public async Task APlayerSendsOnlyAFew()
    {
        // These two refusals don't use up the limit, since three more reports are accepted after
        // them.
        Assert.Equal("no field summary", await SendAsync(""));
        Assert.Equal("bad field summary", await SendAsync(new string('x', 20_000)));
        for (var i = 0; i < 3; i++)
            Assert.Null(await SendAsync("again"));
        Assert.Equal("too many reports", await SendAsync("again"));
        // The new account comes from the same address and is still refused, so the count belongs
        // to the caller and not to the account.
        _account = await _server.LoginAsync();
        Assert.Equal("too many reports", await SendAsync("the same person with another account"));
    }

    private async Task<string?> SendAsync(string summary) =>
        (string?)(await _server.PostAsync(_account + "send_report", new FormUrlEncodedContent([new("summary", summary)])))["error"];
}

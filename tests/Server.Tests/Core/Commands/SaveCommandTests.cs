/*
 * Tests how the server keeps a player's save, through uploads and the commands get_meta and get.
 * Before each test a server is started and an account logged in; _account is the address prefix to
 * which the command names are appended. Uploads carry a revision, a progress id and a session
 * token, and the tests show which combinations are taken, and that a refused, failed or damaged
 * save doesn't get in the way of a good one.
 */
using System.Text;

namespace Murvel.Server.Tests.Core;

public sealed class SaveCommandTests : IAsyncLifetime
{
    private static readonly byte[] Archive = Encoding.UTF8.GetBytes("the player's progress");

    private TestServer _server = null!;
    private string _account = null!;

    public async ValueTask InitializeAsync()
    {
        _server = await TestServer.StartAsync();
        _account = await _server.LoginAsync();
    }

    public ValueTask DisposeAsync() => _server.DisposeAsync();

    [Fact]
    public async Task GivesBackWhatItWasGivenAlsoAfterARestart()
    {
        // A new account has no save, which get_meta tells as a result but get as an error.
        Assert.Equal("no meta", (string?)(await _server.PostAsync(_account + "get_meta"))["result"]);
        Assert.Equal("missing", (string?)(await _server.PostAsync(_account + "get"))["error"]);
        Assert.Equal("ok", (string?)(await _server.SaveAsync(_account, Archive, 12))["result"]);

        await _server.RestartAsync();
        var meta = await _server.PostAsync(_account + "get_meta");
        Assert.Equal(("ok", "p", 12), ((string?)meta["result"], (string?)meta["progress_id"], (int?)meta["revision"]));
        Assert.Equal(Convert.ToBase64String(Archive), (string?)(await _server.PostAsync(_account + "get"))["data"]);
    }

    [Theory]
    [InlineData("length", "20", "wrong length")]
    [InlineData("checksum", "1", "wrong checksum")]
    [InlineData("revision", "soon", "bad field revision")]
    [InlineData("revision", "98", "obsolete revision")]
    [InlineData("ts", "NaN", "bad field ts")]
    [InlineData("sessionToken", "another's", "session expire")]
    public async Task KeepsItsSaveWhenAnUploadIsRefused(string field, string value, string error)
    {
        await _server.SaveAsync(_account, Archive, 100);
        var other = Encoding.UTF8.GetBytes("another progress .....");
        // Revision 101 would be taken after 100, so it is the one replaced field that spoils the
        // upload. The 22 bytes sent don't match the length 20, and 98 lies below the stored 100.
        Assert.Equal(error, (string?)(await _server.SaveAsync(_account, other, 101, (field, value)))["error"]);
        Assert.Equal(Convert.ToBase64String(Archive), (string?)(await _server.PostAsync(_account + "get"))["data"]);
    }

    [Fact]
    public async Task ADamagedSaveGivesWayToThePlayersOwn()
    {
        await _server.SaveAsync(_account, Archive, 100);
        var file = Assert.Single(Directory.GetFiles(_server.Folder, "save.dat", SearchOption.AllDirectories));
        var bytes = await File.ReadAllBytesAsync(file);
        foreach (var place in new[] { 0, bytes.Length - 1 })
        {
            await _server.RestartAsync();
            // Each round starts from the sound bytes again, so just one byte is wrong: the first,
            // then the last.
            var damaged = bytes.ToArray();
            damaged[place] ^= 0x55;
            await File.WriteAllBytesAsync(file, damaged);
            Assert.Equal("no meta", (string?)(await _server.PostAsync(_account + "get_meta"))["result"]);
            // Revision 99 is below the 100 in the damaged file, so it is taken only because that
            // file no longer counts.
            Assert.Equal("ok", (string?)(await _server.SaveAsync(_account, Archive, 99))["result"]);
        }
    }

    [Fact]
    public async Task AnUploadThatCannotBeStoredLeavesNothingBehind()
    {
        await _server.SaveAsync(_account, Archive, 100);
        var file = Assert.Single(Directory.GetFiles(_server.Folder, "save.dat", SearchOption.AllDirectories));
        File.Delete(file);
        // A folder that isn't empty now stands where the save file belongs, so the upload can't be
        // put there.
        Directory.CreateDirectory(Path.Combine(file, "in the way"));
        Assert.Equal("internal error", (string?)(await _server.SaveAsync(_account, Archive, 101))["error"]);
        Assert.False(File.Exists(file + ".tmp"));

        Directory.Delete(file, recursive: true);
        Assert.Equal("ok", (string?)(await _server.SaveAsync(_account, Archive, 101))["result"]);
    }

    [Fact]
    public async Task TakesARepeatedUploadAndANewProgress()
    {
        await _server.SaveAsync(_account, Archive, 100);
        Assert.Equal("ok", (string?)(await _server.SaveAsync(_account, Archive, 100))["result"]);
        // Revision 1 is far below 100, but it belongs to another progress.
        Assert.Equal("ok", (string?)(await _server.SaveAsync(_account, Archive, 1, ("progress_id", "new")))["result"]);
    }

    [Fact]
    public async Task OnlyTheNewestSessionOfAnAccountSaves()
    {
        var old = (string)(await _server.PostAsync(_account + "get_session_token"))["token"]!;
        await _server.RestartAsync();
        Assert.Equal("ok", (string?)(await _server.SaveAsync(_account, Archive, 1, ("sessionToken", old)))["result"]);
        var token = (string)(await _server.PostAsync(_account + "get_session_token"))["token"]!;
        // Revision 2 is fine, as the last upload shows; the old token is refused because a newer
        // one was given out.
        Assert.Equal("session expire", (string?)(await _server.SaveAsync(_account, Archive, 2, ("sessionToken", old)))["error"]);
        Assert.Equal("ok", (string?)(await _server.SaveAsync(_account, Archive, 2, ("sessionToken", token)))["result"]);
    }
}

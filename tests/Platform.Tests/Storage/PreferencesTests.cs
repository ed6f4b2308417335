/*
 * Checks that preferences reach the disk only through Save, and that an unreadable file doesn't
 * keep a stage from answering. Each new Stage over the same temporary folders reads what is on
 * disk, as a restarted program would. Dispose removes the persistent folder if a test got as far
 * as creating it.
 */
using Murvel.Platform.Stages;
using Murvel.Platform.Storage;

namespace Murvel.Platform.Tests.Storage;

public sealed class PreferencesTests : IDisposable
{
    private readonly Folders _folders = Folders.Temporary();

    private string File => Path.Combine(_folders.Persistent, "preferences.json");

    public void Dispose()
    {
        if (Directory.Exists(_folders.Persistent))
            Directory.Delete(_folders.Persistent, recursive: true);
    }

    [Fact]
    public void OnlySavedChangesLast()
    {
        var first = new Stage(folders: _folders).Preferences;
        first.Set("quality", 2);
        first.Set("name", "Zoë");
        // Set alone creates no folder, so nothing is on disk before Save.
        Assert.False(Directory.Exists(_folders.Persistent));
        Assert.True(first.Save());
        first.Set("quality", 3);

        var second = new Stage(folders: _folders).Preferences;
        // quality is still 2, since 3 was set after the save. name holds text, so GetInt falls
        // back to the given 7.
        Assert.Equal((2, "Zoë", 7), (second.GetInt("quality"), second.GetString("name"), second.GetInt("name", 7)));
        second.Delete("quality");
        Assert.True(second.Save());

        var third = new Stage(folders: _folders).Preferences;
        Assert.Equal((false, true), (third.Has("quality"), third.Has("name")));
        third.DeleteAll();
        Assert.False(third.Has("name"));
    }

    [Theory]
    [InlineData("""{"quality": 2""")]
    [InlineData("""{"quality": 2, "quality": 3}""")]
    [InlineData("null")]
    public void ABrokenFileIsPutAside(string content)
    {
        Directory.CreateDirectory(_folders.Persistent);
        System.IO.File.WriteAllText(File, content);
        var stage = new Stage(folders: _folders);
        var log = new List<string>();
        // Attached before Preferences is first touched, so that the one message about the file is
        // caught.
        stage.Log.Written += (_, text, _) => log.Add(text);

        Assert.False(stage.Preferences.Has("quality"));
        Assert.Single(log);
        Assert.True(System.IO.File.Exists(File + ".broken"));
    }

    [Fact]
    public void OneThatCannotEvenBePutAsideIsIgnored()
    {
        Directory.CreateDirectory(File + ".broken"); // Nothing can take its place.
        System.IO.File.WriteAllText(File, "garbage");
        // With the move blocked by the directory, asking must still answer false rather than
        // throw.
        Assert.False(new Stage(folders: _folders).Preferences.Has("quality"));
    }
}

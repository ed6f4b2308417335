/*
 * Tests that saves survive damaged files, full disks and read-only files. The save system writes
 * in turn to five .sdat files and keeps their order, oldest first, in two copies of an index,
 * asn.fdat and asn2.fdat. Most tests store numbered revisions with Save, spoil something on the
 * disk and call Newest, which starts a new save system on the same folder and tells which revision
 * it finds. That call replaces _saves, so later saves go through the new one.
 */
using System.Text;
using System.Text.RegularExpressions;
using Murvel.Client.Core;
using Murvel.Platform.Diagnostics;
using Murvel.Platform.Pools;
using Murvel.Shared.Data;
using Murvel.Shared.Serialization;

namespace Murvel.Client.Tests.Core;

public sealed class LocalSaveSystemTests : IDisposable
{
    private readonly string _folder = Directory.CreateTempSubdirectory("murvel").FullName;
    /// <summary>
    /// It outlives the restarts, so a full disk or a read-only file stays so for the next save
    /// system.
    /// </summary>
    private readonly FailingDisk _disk;
    private readonly Log _log = new();
    private LocalSaveSystem _saves;

    public LocalSaveSystemTests()
    {
        _log.Written += (_, _, _) => { };
        _disk = new FailingDisk(_folder);
        _saves = Restart();
    }

    public void Dispose()
    {
        _saves.Dispose();
        Directory.Delete(_folder, recursive: true);
    }

    [Fact]
    public void BeginsWithFiveEmptyFiles()
    {
        var index = ReadIndex();
        // The range takes the one character before ".sdat", which is the number of the file.
        Assert.Equal(["0", "1", "2", "3", "4"], index.Select(name => name[^6..^5]));
        Assert.All(index, name => Assert.Equal(0, new FileInfo(_folder + name).Length));
        Assert.Equal(File.ReadAllText(PathOf("asn.fdat")), File.ReadAllText(PathOf("asn2.fdat")));
        Assert.Equal(0, Newest());
    }

    [Fact]
    public void TheSixthSaveOverwritesTheFirst()
    {
        Save(1);
        var first = ReadIndex()[^1];
        for (var revision = 2; revision <= 6; revision++)
            Save(revision);

        // Saves 2 to 5 fill the other four files and the sixth returns to the first, which moves
        // to the end of the index as the newest.
        Assert.Equal(first, ReadIndex()[^1]);
        Assert.Equal(5, Directory.GetFiles(_folder, "*.sdat").Length);
        Assert.Equal(6, Newest());
    }

    [Theory]
    [InlineData("garbage", null)]
    [InlineData(null, "garbage")]
    [InlineData("garbage", "garbage")]
    [InlineData("", "")]
    [InlineData("\0\u0001/../../etc\n/asn.fdat\n", "/gone.sdat\n")]
    public void FindsTheNewestSaveWithADamagedIndex(string? index, string? backup)
    {
        // A null leaves that copy of the index whole. The last case names files that don't exist
        // and a path that leads out of the folder.
        SaveSeven();
        if (index is not null)
            File.WriteAllText(PathOf("asn.fdat"), index);
        if (backup is not null)
            File.WriteAllText(PathOf("asn2.fdat"), backup);

        Assert.Equal(7, Newest());
        // Finding the save isn't enough: the repaired index must also carry the next save and
        // another start.
        Assert.True(Save(8));
        Assert.Equal(8, Newest());
    }

    [Fact]
    public void AnIndexThatNamesSomeFilesLosesAgainstOneThatNamesAll()
    {
        SaveSeven();
        // The first copy now names only the files of revisions 3, 4 and 5, so trusting it would
        // give 5 at best. Revision 7 is named by the second copy alone.
        File.WriteAllLines(PathOf("asn.fdat"), ReadIndex().Take(3).Select(name => $"  {name} "));
        Assert.Equal(7, Newest());
    }

    [Theory]
    [InlineData(0)]
    [InlineData(1)]
    [InlineData(2)]
    [InlineData(3)]
    [InlineData(4)]
    public void FindsTheOnlySaveThatIsWhole(int whole)
    {
        SaveSeven(); // Revisions 3 to 7, the oldest first.
        var files = ReadIndex();
        // One kind of damage for each place in the index: cut in half, replaced by text, emptied,
        // a changed end, and bytes that are no valid UTF-8.
        var damages = new Func<byte[], byte[]>[]
        {
            save => save[..(save.Length / 2)],
            _ => Encoding.ASCII.GetBytes("garbage"),
            _ => [],
            save => [.. save[..^8], .. "////////"u8],
            _ => [0xFF, 0xFE, 0x00],
        };
        for (var i = 0; i < files.Length; i++)
        {
            if (i != whole)
                File.WriteAllBytes(_folder + files[i], damages[i](File.ReadAllBytes(_folder + files[i])));
        }

        // The first file holds revision 3, so if the one at place 2 is whole, revision 5 must be
        // found.
        Assert.Equal(3 + whole, Newest());
        Assert.True(Save(9));
        Assert.Equal(9, Newest());
    }

    /// <summary>Most of these change a letter or a digit somewhere in the profile, which is then as readable as before.</summary>
    [Fact]
    public void NoDamagedByteGoesUnnoticed()
    {
        SaveSeven();
        _saves.Dispose();
        var newest = _folder + ReadIndex()[^1];
        var index = File.ReadAllText(PathOf("asn.fdat"));
        var save = File.ReadAllBytes(newest);
        // The step spreads about eighty positions over the file. It would be zero, and the loop
        // endless, for a save under 80 bytes, but 300 random ids make it far longer.
        for (var at = 3; at < save.Length; at += save.Length / 80)
        {
            var damaged = (byte[])save.Clone();
            // An 'A' becomes a 'B', so the byte is different in every round.
            damaged[at] = damaged[at] == 'A' ? (byte)'B' : (byte)'A';
            File.WriteAllBytes(newest, damaged);
            Assert.Equal(6, Newest());
            _saves.Dispose();
            // The start within Newest may have written the index anew, so both copies are put back
            // to give each round the same beginning.
            File.WriteAllText(PathOf("asn.fdat"), index);
            File.WriteAllText(PathOf("asn2.fdat"), index);
        }
    }

    [Theory]
    [InlineData("asn.fdat")]
    [InlineData("asn2.fdat")]
    public void ADamagedChecksumCostsNoSave(string name)
    {
        SaveSeven();
        _saves.Dispose();
        // The last hexadecimal digit of a line becomes an x, which can't belong to a checksum.
        // Lines with file names end in t and stay as they are.
        File.WriteAllText(PathOf(name), Regex.Replace(File.ReadAllText(PathOf(name)), "[0-9a-f]$", "x", RegexOptions.Multiline));
        Assert.Equal(7, Newest());
    }

    [Fact]
    public void ADamagedSaveIsBetterThanNone()
    {
        Save(7);
        _saves.Dispose();
        // The text has no checksum and the other four files are empty, so this is all there is to
        // load.
        File.WriteAllText(_folder + ReadIndex()[^1], """{"player":{"last_save_revision":77}}""");
        Assert.Equal(77, Newest());
    }

    [Fact]
    public void OnlyTheOwnerCanReadThem()
    {
        if (OperatingSystem.IsWindows())
            return; // There a user's own folders are closed.

        foreach (var file in Directory.GetFiles(_folder, "*.sdat"))
            File.SetUnixFileMode(file, UnixFileMode.UserRead | UnixFileMode.UserWrite | UnixFileMode.OtherRead); // As older games left them.
        _saves.Dispose();
        // FailingDisk opens its files without setting permissions, so this test needs the plain
        // SaveFolder.
        _saves = new LocalSaveSystem(new SaveFolder(_folder), _log);
        _saves.Init();
        SaveSeven();
        foreach (var file in Directory.GetFiles(_folder))
            Assert.Equal(UnixFileMode.UserRead | UnixFileMode.UserWrite, File.GetUnixFileMode(file));
    }

    [Fact]
    public void ARemovedProgressCanBeBroughtBack()
    {
        SaveSeven();
        _saves.DeleteAll();
        Assert.Equal(0, Newest());
        _saves.Dispose();
        // The files keep their names below "removed". Copying them back replaces the empty ones
        // that the start within Newest has made.
        foreach (var file in Directory.GetFiles(PathOf("removed"), "*", SearchOption.AllDirectories))
            File.Copy(file, PathOf(Path.GetFileName(file)), overwrite: true);
        Assert.Equal(7, Newest());
    }

    [Fact]
    public void KeepsWhatItCannotReadForSomebodyWhoCan()
    {
        SaveSeven();
        _saves.Dispose();
        foreach (var file in ReadIndex())
            File.WriteAllText(_folder + file, "unreadable" + file);
        Assert.Equal(0, Newest());
        // Seven saves go round all five files, so each unreadable one has had to make way. Its own
        // name in the text shows that it was kept under the right name.
        SaveSeven();
        Assert.All(ReadIndex(), file => Assert.Equal("unreadable" + file, File.ReadAllText(_folder + file + ".broken")));

        _saves.DeleteAll();
        Assert.Empty(Directory.GetFiles(_folder, "*.broken"));
    }

    [Fact]
    public void ReadsTheFormsOfOlderGames()
    {
        const string json = """{"player":{"last_save_revision":77}}""";
        Save(1);
        // The profile is read as plain JSON and as JSON in Base64.
        foreach (var text in new[] { json, Convert.ToBase64String(Encoding.UTF8.GetBytes(json)) })
        {
            _saves.Dispose();
            File.WriteAllText(_folder + ReadIndex()[^1], text);
            Assert.Equal(77, Newest());
        }
    }

    [Fact]
    public void AFullDiskCostsNoEarlierSave()
    {
        SaveSeven();
        // Writing over an old save takes space only for what exceeds its length. These saves have
        // three times as many ids, so 50 further bytes don't suffice.
        _disk.Space = 50;
        for (var revision = 8; revision < 20; revision++)
            Assert.False(Save(revision, size: 900)); // More than the oldest save leaves.

        _disk.Space = long.MaxValue;
        // Each round drops the save just found, so the next start must find the one before: 7, 6,
        // 5 and 4. Revision 3 was in the file the failed saves were written to. Had they moved on
        // to further files, others would be gone too.
        for (var revision = 7; revision > 3; revision--)
        {
            Assert.Equal(revision, Newest());
            _saves.InvalidateLastSave();
        }
    }

    [Fact]
    public void PassesOverReadOnlyFilesAndKeepsTheNewestSave()
    {
        SaveSeven();
        var files = ReadIndex().Select(name => name[1..]).ToArray();
        // These are the three oldest, the next in turn. The save has to pass them over and take
        // the file of revision 6.
        _disk.ReadOnly.UnionWith(files[..3]);
        _saves = Restart();
        Assert.True(Save(8));
        Assert.Equal(8, Newest());

        // Now only the file of revision 8 can be written. The save must fail rather than give up
        // the newest one.
        _disk.ReadOnly.UnionWith(files.Except([ReadIndex()[^1][1..]]));
        _saves = Restart();
        Assert.False(Save(9));
        Assert.Equal(8, Newest());
    }

    [Fact]
    public void AnIndexThatCannotBeWrittenMisleadsNobody()
    {
        SaveSeven();
        _disk.ReadOnly.UnionWith(["asn.fdat", "asn2.fdat"]);
        _saves = Restart();
        // The save itself succeeds, but both indexes still give the old order, so the next start
        // has to go by the saves and not by the index.
        Assert.True(Save(8));
        Assert.Equal(8, Newest());
    }

    [Fact]
    public void GoesOnWhenAFileIsOnADeviceThatIsAlwaysFull()
    {
        const string device = "/dev/full";
        Assert.SkipUnless(File.Exists(device), "This system has no such device.");
        SaveSeven();
        var oldest = _folder + ReadIndex()[0];
        _saves.Dispose();
        File.Delete(oldest);
        // The device refuses every write as if the disk were full, and this file is the next in
        // turn.
        File.CreateSymbolicLink(oldest, device);
        _saves = Restart();

        Save(8);
        Save(9);
        Assert.Equal(9, Newest());
        File.Delete(oldest);
    }

    [Fact]
    public void TheSaveFromBeforeAMigrationStaysUntilANewOneComesBackWhole()
    {
        Save(7);
        Assert.Equal(7, Newest());

        // The disk reports success but keeps zeros, so a save can only be known as failed by
        // reading it back. The loop makes enough attempts to go round the whole list, and revision
        // 7 must still not be overwritten.
        _disk.Garbles = true;
        for (var revision = 8; revision < 8 + SaveFileCircularList.MaxSave; revision++)
            Assert.False(Save(revision));
        Assert.Equal(7, Newest());

        _disk.Garbles = false;
        Assert.True(Save(20));
        Assert.Equal(20, Newest());
    }

    [Fact]
    public void TheDiskTestLeavesNothingBehind()
    {
        LocalSaveSystem.TestDiskReadWriteVolume(_folder);
        Assert.False(File.Exists(PathOf("fs_test.lock")));
        // A file stands where the folder should be, so the test file can't be created in it.
        Assert.ThrowsAny<IOException>(() => LocalSaveSystem.TestDiskReadWriteVolume(PathOf("asn.fdat")));
    }

    private LocalSaveSystem Restart()
    {
        // The old system is closed before another opens the same files. In the constructor there
        // is none yet, hence the question mark.
        _saves?.Dispose();
        var saves = new LocalSaveSystem(_disk, _log);
        saves.Init();
        return saves;
    }

    private void SaveSeven()
    {
        for (var revision = 1; revision <= 7; revision++)
            Assert.True(Save(revision));
    }

    private bool Save(long revision, int size = 300)
    {
        var profile = new ProfileData { Player = { LastSaveRevision = revision, IdUser = new string('x', 20) } };
        for (var i = 0; i < size; i++)
            profile.Player.UidHistory.Add(Guid.NewGuid().ToString());
        // The size is a number of random ids. Since serializing must succeed, a false result means
        // that the writing failed.
        var saved = _saves.Save(profile, out var serialized);
        Assert.True(serialized);
        return saved;
    }

    /// <summary>The revision that the next start finds; 0 for none.</summary>
    private long Newest()
    {
        _saves = Restart();
        return JsonToData.Deserealize<ProfileData>(_saves.SearchLastSaveData(out _)).Player.LastSaveRevision;
    }

    /// <summary>The names in the index, the oldest file first.</summary>
    private string[] ReadIndex()
    {
        // The save system may still have the index open for writing, so this reader has to allow
        // that. The filter drops the lines that are not file names.
        using var stream = new FileStream(PathOf("asn.fdat"), FileMode.Open, FileAccess.Read, FileShare.ReadWrite);
        return [.. new StreamReader(stream).ReadToEnd().Split('\n').Where(line => line.EndsWith(".sdat", StringComparison.Ordinal))];
    }

    private string PathOf(string name) => Path.Combine(_folder, name);
}

/*
 * Tests the database file of a server: pieces of work run through RunAsync, damage to the file,
 * and the rights and the lock on its folder. Each test has a temporary folder of its own, opens
 * the database there, and often spoils something before it opens it again or goes on working.
 * Whether damage is healed depends on how Open is called: with the callback for it a damaged file
 * gives way to a copy, without it Open throws or the work that meets the damage fails.
 */
using Murvel.Server.Core;

namespace Murvel.Server.Tests.Core;

public sealed class DatabaseTests : IDisposable
{
    private readonly string _folder = Directory.CreateTempSubdirectory("murvel").FullName;

    public void Dispose() => Directory.Delete(_folder, recursive: true);

    [Fact]
    public async Task WorkThatFailsIsUndoneWithoutItsNeighbours()
    {
        await using (var database = Database.Open(_folder))
        {
            // All 300 are started before any is awaited. Numbers 0, 3, 6 up to 297 fail, which is
            // 100, and 200 rows remain.
            var all = Enumerable.Range(0, 300).Select(i => database.RunAsync(sql =>
            {
                // The uid holds a quote and SQL of its own: pasted into the command it would break
                // it, while as a value it is just stored.
                sql.Execute($"INSERT INTO accounts (uid, auth_hash) VALUES ({$"'); DROP TABLE accounts; --{i}"}, {new byte[1]})");
                // Thrown after the insert, so that there is a row to undo.
                ArgumentOutOfRangeException.ThrowIfZero(i % 3);
            })).ToList();
            await Assert.ThrowsAsync<ArgumentOutOfRangeException>(() => Task.WhenAll(all));
            Assert.Equal(100, all.Count(work => work.IsFaulted));
        }

        await using var reopened = Database.Open(_folder);
        Assert.Equal(200, await reopened.RunAsync(sql => sql.Value<int>($"SELECT count(*) FROM accounts")));
    }

    [Fact]
    public async Task ADatabaseOfALaterServerOrADamagedOneIsLeftAlone()
    {
        await using (var database = Database.Open(_folder))
            await database.RunAsync(sql => sql.Execute($"PRAGMA user_version = 999"));
        // The callback that allows healing is given, but a later version isn't damage and mustn't
        // call it.
        Assert.Contains("version 999", Assert.Throws<IOException>(() => Database.Open(_folder, _ => Assert.Fail())).Message);

        await File.WriteAllTextAsync(Path.Combine(_folder, "server.db"), new string('?', 5000));
        Assert.Throws<IOException>(() => Database.Open(_folder));
    }

    /// <summary>On a player's computer. Whoever runs a server for others is told, and has a backup.</summary>
    [Theory]
    [InlineData("a page")]
    [InlineData("the header")]
    [InlineData("the end")]
    [InlineData("everything")]
    [InlineData("the file")]
    public async Task ADamagedDatabaseIsReplacedByItsCopy(string lost)
    {
        await using (var database = Database.Open(_folder, _ => Assert.Fail()))
            await database.RunAsync(AddAccounts);
        var path = Path.Combine(_folder, "server.db");
        var bytes = await File.ReadAllBytesAsync(path);
        // Rounded down to a whole page of 4096: from 100,000 bytes it is 50,000 / 4096 = 12 pages,
        // so 49,152.
        var half = bytes.Length / 2 / 4096 * 4096;
        switch (lost)
        {
            case "a page":
                bytes.AsSpan(half, 4096).Fill(0xA5);
                break;
            case "the header":
                bytes.AsSpan(0, 100).Clear();
                break;
            default:
                bytes = lost == "the end" ? bytes[..half] : [];
                break;
        }

        await File.WriteAllBytesAsync(path, bytes);
        if (lost == "the file")
            File.Delete(path);
        // In the empty folder at the start, Open made a new database. Now that a player's folder
        // exists, a missing or empty file must count as a loss and make it throw.
        Directory.CreateDirectory(PlayerFolder.Of(_folder, "somebody"));
        Assert.Throws<IOException>(() => Database.Open(_folder));

        await using var healed = Database.Open(_folder, static _ => { });
        Assert.Equal(2000, await healed.RunAsync(sql => sql.Value<int>($"SELECT count(*) FROM accounts")));
    }

    [Fact]
    public async Task DamageThatIsMetAtWorkIsHealed()
    {
        await using (var database = Database.Open(_folder, _ => Assert.Fail()))
            await database.RunAsync(AddAccounts);
        var aside = new List<string>();
        await using var damaged = Database.Open(_folder, aside.Add);
        await using (var file = new FileStream(Path.Combine(_folder, "server.db"), FileMode.Open, FileAccess.Write, FileShare.ReadWrite))
        {
            // The first page stays whole and the rest is overwritten while the database is open.
            file.Position = 4096;
            file.Write(Enumerable.Repeat((byte)0xA5, (int)file.Length - 4096).ToArray());
        }

        await damaged.RunAsync(sql => { sql.Execute($"PRAGMA shrink_memory"); }); // It would read nothing anew.
        // The condition needs a column of the rows; a bare count(*) can be answered from a smaller
        // index. This work still fails, and the one after it already finds the healed data.
        await Assert.ThrowsAnyAsync<Exception>(() => damaged.RunAsync(sql => sql.Value<int>($"SELECT count(*) FROM accounts WHERE wants_report = 0")));
        Assert.Equal(2000, await damaged.RunAsync(sql => sql.Value<int>($"SELECT count(*) FROM accounts")));
        Assert.Single(aside);
    }

    /// <summary>Where nobody heals it, the others go on.</summary>
    [Fact]
    public async Task WorkThatMeetsADamagedPageFailsWithoutItsNeighbours()
    {
        await using (var database = Database.Open(_folder))
        {
            await database.RunAsync(AddAccounts);
            await database.RunAsync(sql => { sql.Execute($"INSERT INTO public_uids VALUES ('p', 'player 0')"); });
        }

        var log = new List<string>();
        await using var damaged = Database.Open(_folder, log: log.Add);
        var page = await damaged.RunAsync(sql => sql.Value<int>($"SELECT rootpage FROM sqlite_master WHERE name = 'accounts'"));
        await using (var file = new FileStream(Path.Combine(_folder, "server.db"), FileMode.Open, FileAccess.Write, FileShare.ReadWrite))
        {
            // SQLite counts pages from 1, so page 5 starts at 4 * 4096 = 16,384.
            file.Position = (page - 1) * 4096;
            file.Write(Enumerable.Repeat((byte)0xA5, 4096).ToArray());
        }

        using var together = new ManualResetEventSlim();
        // Holds up the database until the others are queued behind it, so that the unlucky one has
        // neighbours. RunAsync must return before its work is done, or Wait would never end.
        var first = damaged.RunAsync(sql =>
        {
            sql.Execute($"PRAGMA shrink_memory"); // It would read nothing anew.
            together.Wait();
        });
        var unlucky = damaged.RunAsync(sql => sql.Value<int>($"SELECT count(*) FROM accounts WHERE wants_report = 0"));
        var healthy = Enumerable.Range(0, 20).Select(_ => damaged.RunAsync(sql => sql.Value<string>($"SELECT uid FROM public_uids"))).ToList();
        together.Set();
        await first;
        await Assert.ThrowsAnyAsync<Exception>(() => unlucky);
        Assert.Equal(["player 0"], (await Task.WhenAll(healthy)).Distinct());
        Assert.Contains("damaged", Assert.Single(log));
    }

    /// <summary>SQLite itself would say so only when the first player's gold is lost.</summary>
    [Fact]
    public async Task ADatabaseThatCannotBeWrittenIsRefused()
    {
        if (OperatingSystem.IsWindows() || Environment.IsPrivilegedProcess)
            return; // There are no such rights, and an administrator can write everything.

        await Database.Open(_folder).DisposeAsync();
        File.SetUnixFileMode(Path.Combine(_folder, "server.db"), UnixFileMode.UserRead);
        Assert.Throws<IOException>(() => Database.Open(_folder));
    }

    [Fact]
    public async Task AFolderHasOneServer()
    {
        await using (Database.Open(_folder))
        {
            Assert.Contains("running already", Assert.Throws<IOException>(() => Database.Open(_folder)).Message);
            // A lock that rested on the file's name alone would be lost with it and let a second
            // server in.
            if (!OperatingSystem.IsWindows()) // There it can't be deleted.
                File.Delete(Path.Combine(_folder, "server.lock"));
            Assert.Contains("running already", Assert.Throws<IOException>(() => Database.Open(_folder)).Message);
        }

        await Database.Open(_folder).DisposeAsync();
    }

    [Fact]
    public async Task AnotherOwnersFolderStaysAsOpenAsItWas()
    {
        if (OperatingSystem.IsWindows())
            return; // There are no such rights.

        const UnixFileMode forAll = (UnixFileMode)0b111_111_111;
        File.SetUnixFileMode(_folder, forAll);
        await Database.Open(_folder).DisposeAsync();
        // The folder had its rights before the server came and keeps them, while each file in it
        // is for the owner alone.
        Assert.Equal(forAll, File.GetUnixFileMode(_folder));
        foreach (var file in Directory.GetFiles(_folder))
            Assert.Equal(UnixFileMode.UserRead | UnixFileMode.UserWrite, File.GetUnixFileMode(file));
    }

    private static void AddAccounts(Sql sql)
    {
        // The hashes alone take 64,000 bytes, over 15 pages, so there is a middle page to spoil
        // and an end to cut off.
        for (var i = 0; i < 2000; i++)
            sql.Execute($"INSERT INTO accounts (uid, auth_hash) VALUES ({$"player {i}"}, {new byte[32]})");
    }
}

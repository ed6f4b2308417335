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
            var all = Enumerable.Range(0, 300).Select(i => database.RunAsync(sql =>
            {
                sql.Execute($"INSERT INTO accounts (uid, auth_hash) VALUES ({$"'); DROP TABLE accounts; --{i}"}, {new byte[1]})");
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
        Assert.Contains("version 999", Assert.Throws<IOException>(() => Database.Open(_folder, _ => Assert.Fail())).Message);

        await File.WriteAllTextAsync(Path.Combine(_folder, "server.db"), new string('?', 5000));
        Assert.Throws<IOException>(() => Database.Open(_folder));
    }
}

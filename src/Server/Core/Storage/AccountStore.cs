using System.Net;
using System.Runtime.CompilerServices;
using System.Security.Cryptography;
using System.Text.Json;
using System.Threading.RateLimiting;
using Murvel.Shared.Network.Chat;
using Murvel.Shared.Serialization;

namespace Murvel.Server.Core;

/// <summary>The accounts and their sessions.</summary>
public sealed class AccountStore(Database database, ProfileStore profiles, GameServerOptions options) : IDisposable
{
    /// <summary>Characters of a uid or a key.</summary>
    public const int LongestName = 128;

    private const int SecretBytes = 24;

    /// <summary>An account that its player wants to end lives so much longer.</summary>
    private static readonly double LastDays = TimeSpan.FromDays(30).TotalSeconds;

    /// <summary>A key for a look that nobody has played with by then is forgotten.</summary>
    private static readonly double VisitTime = TimeSpan.FromDays(1).TotalSeconds;

    private readonly PartitionedRateLimiter<IPAddress?> _newAccounts = PartitionedRateLimiter.Create((IPAddress? caller) =>
        RateLimitPartition.GetFixedWindowLimiter(Callers.NetworkOf(caller), _ => new FixedWindowRateLimiterOptions
        {
            PermitLimit = options.NewAccountsPerMinute,
            Window = TimeSpan.FromMinutes(1),
        }));

    /// <summary>Tells the uid of an account whose connections have to end.</summary>
    public event Action<string>? ShutOut;

    /// <summary>
    /// Runs what forgets an account. Whoever keeps things that its player shared with others hands them over in the same transaction.
    /// </summary>
    public Func<string, Action<Sql>, Task> RunEnd { get; set; } = (_, forget) => database.RunAsync(forget);

    /// <returns>None if the caller has made too many.</returns>
    public async Task<(string Uid, string Auth)?> CreateAsync(IPAddress? caller)
    {
        var (uid, auth) = (Guid.NewGuid().ToString("N"), NewSecret());
        return await OpenAsync(uid, auth, caller) is null ? null : (uid, auth);
    }

    /// <summary>
    /// The account, if the key is right. An unknown uid becomes an account with that key: a player whose server lost its data, or
    /// who moves to another one, goes on and uploads the progress there.
    /// </summary>
    public async Task<Account?> OpenAsync(string uid, string auth, IPAddress? caller)
    {
        if (ChatConstants.IsReserved(uid) || uid.Length is 0 or > LongestName || auth.Length is 0 or > LongestName)
            return null;

        var record = await database.RunAsync(sql => Find(sql, uid, auth)) ?? await AddAsync(uid, auth, caller);
        if (record is null || !(record.IsVisitor is not null || Account.Matches(record.AuthHash, auth)))
            return null;
        if (record.IsBanned)
            throw new CommandException(CommandException.UserBanned);
        if (record.DeleteTs + LastDays < Now)
            await EndDueAsync();
        else if (!record.IsRemoved)
            return new Account(uid, auth, record.SessionHash, record.IsVisitor == true);
        throw new CommandException(CommandException.UserRemoved);
    }

    /// <inheritdoc cref="OpenAsync"/>
    /// <returns>None also for a key that only serves to look at the progress: others aren't to meet its owner.</returns>
    public async Task<Account?> OpenToPlayAsync(string uid, string auth, IPAddress? caller) =>
        await OpenAsync(uid, auth, caller) is { IsVisitor: false } account ? account : null;

    /// <summary>The earlier session ends.</summary>
    public async Task<string> StartSessionAsync(Account account)
    {
        var token = NewSecret();
        await database.RunAsync(sql =>
        {
            sql.Execute($"UPDATE accounts SET session_hash = {Account.Hash(token)} WHERE uid = {account.Uid}");
            if (account.IsVisitor)
                sql.Execute($"UPDATE account_keys SET is_visitor = 0 WHERE auth_hash = {Account.Hash(account.Auth)}");
            sql.Execute($"INSERT OR IGNORE INTO public_uids VALUES ({account.PublicUid}, {account.Uid})");
        });
        return token;
    }

    /// <summary>Once more, since a newer session may have begun while the request was coming in.</summary>
    public async Task ProveSessionAsync(string uid, string token)
    {
        if (!await IsSessionAsync(uid, token))
            throw new CommandException(CommandException.SessionExpired);
    }

    /// <summary>Whether it is the token of the player's current session.</summary>
    public async Task<bool> IsSessionAsync(string uid, string token) =>
        Account.Matches(await database.RunAsync(sql => sql.Value<byte[]>($"SELECT session_hash FROM accounts WHERE uid = {uid}")), token);

    /// <summary>Gives another device a key of its own. Until it begins a session, that only serves to look at the progress.</summary>
    /// <param name="social">The provider by whose word it is given.</param>
    public string GiveKey(Sql sql, string uid, string social)
    {
        var auth = NewSecret();
        sql.Execute($"DELETE FROM account_keys WHERE uid = {uid} AND is_visitor = 1 AND given_ts < {Now - VisitTime}");
        sql.Execute($"INSERT INTO account_keys VALUES ({Account.Hash(auth)}, {uid}, {Now}, 1, {social})");
        return auth;
    }

    /// <summary>
    /// Ends the keys that were given by the word of a provider. That of the caller stays: their progress would be lost to them. Who gave an old
    /// key isn't known, so it ends with the last provider.
    /// </summary>
    public void TakeKeys(Sql sql, Account caller, string social) => sql.Execute($"""
        DELETE FROM account_keys WHERE uid = {caller.Uid} AND auth_hash != {Account.Hash(caller.Auth)}
          AND (social = {social} OR (social IS NULL AND NOT EXISTS (SELECT 1 FROM social_links WHERE uid = {caller.Uid})))
        """);

    /// <summary>The account ends in 30 days.</summary>
    public Task BeginDeletionAsync(Account account) => database.RunAsync(sql =>
    {
        sql.Execute($"UPDATE accounts SET delete_ts = {Now} WHERE uid = {account.Uid}");
    });

    /// <summary>Keeps the player out, or lets them in again.</summary>
    public async Task SetBannedAsync(string uid, bool isBanned)
    {
        await database.RunAsync(sql => { sql.Execute($"UPDATE accounts SET is_banned = {isBanned} WHERE uid = {uid}"); });
        if (isBanned)
            ShutOut?.Invoke(uid);
    }

    /// <summary>The ladders tell the player that they are out.</summary>
    public Task SetCheaterAsync(string uid, bool isCheater) =>
        database.RunAsync(sql => { sql.Execute($"UPDATE accounts SET is_cheater = {isCheater} WHERE uid = {uid}"); });

    /// <summary>The player's next start sends a report.</summary>
    public Task WantReportAsync(string uid) =>
        database.RunAsync(sql => { sql.Execute($"UPDATE accounts SET wants_report = 1 WHERE uid = {uid}"); });

    /// <summary>The player's next start tells that their progress was corrected.</summary>
    /// <param name="view">By which they can ask why.</param>
    public Task TellOfCleanupAsync(string uid, int view) =>
        database.RunAsync(sql => { sql.Execute($"UPDATE accounts SET cleanup_view = {view} WHERE uid = {uid}"); });

    /// <param name="settings">Entries of the player's personal configuration, as a JSON object. They replace those that were set before.</param>
    public Task SetPersonalSettingsAsync(string uid, string settings) =>
        database.RunAsync(sql => { sql.Execute($"UPDATE accounts SET personal_settings = {settings} WHERE uid = {uid}"); });

    public Task<string> GetPersonalSettingsAsync(string uid) =>
        database.RunAsync(sql => sql.Value<string>($"SELECT personal_settings FROM accounts WHERE uid = {uid}") ?? "{}");

    /// <summary>
    /// When the player asked for the account's end, 0 for never, whether they are kept off the grounds of clans, whether a report is wanted, and
    /// the number of a correction. The last two are told once.
    /// </summary>
    public Task<(double DeleteTs, bool IsOffGrounds, bool WantsReport, int? CleanupView)> TakeNoticesAsync(string uid) => database.RunAsync(sql =>
    {
        var cleanupView = sql.Value<int?>($"SELECT cleanup_view FROM accounts WHERE uid = {uid}");
        if (cleanupView is not null)
            sql.Execute($"UPDATE accounts SET cleanup_view = NULL WHERE uid = {uid}");
        return (
            sql.Value<double>($"SELECT delete_ts FROM accounts WHERE uid = {uid}"),
            sql.Value<bool>($"SELECT is_off_grounds FROM accounts WHERE uid = {uid}"),
            sql.Execute($"UPDATE accounts SET wants_report = 0 WHERE uid = {uid} AND wants_report = 1") > 0,
            cleanupView);
    });

    /// <summary>Deletes all that is known of the players whose accounts have had their last days.</summary>
    public async Task EndDueAsync()
    {
        var due = await database.RunAsync(sql =>
            sql.Query($"SELECT uid FROM accounts WHERE delete_ts < {Now - LastDays}", row => row.GetString(0)));
        foreach (var uid in due)
        {
            try
            {
                await RunEnd(uid, sql =>
                {
                    Forget(sql, uid);

                    // If it can't be deleted, the account is still due.
                    if (PlayerFolder.Of(options.DataFolder, uid) is var folder && Directory.Exists(folder))
                        Directory.Delete(folder, recursive: true);
                });
                ShutOut?.Invoke(uid);
            }
            catch (Exception e)
            {
                // It is tried again at the next start, and harms nobody else until then.
                options.Log($"accounts: one can't be ended, {e.GetType().Name}\n{e.StackTrace}");
            }
        }
    }

    public void Dispose() => _newAccounts.Dispose();

    private double Now => options.Time.GetUtcNow().ToUnixTimeMilliseconds() / 1000.0;

    /// <summary>The account's own row stays, without a session, so that its devices can be told.</summary>
    private static void Forget(Sql sql, string uid)
    {
        sql.Execute($"PRAGMA defer_foreign_keys = ON");
        var tables = sql.Query(
            $"SELECT tables.name FROM sqlite_master tables, pragma_table_info(tables.name) columns WHERE tables.type = 'table' AND columns.name = 'uid'",
            row => row.GetString(0));
        foreach (var table in tables.Where(table => table is not ("accounts" or "account_keys")))
            sql.Execute(FormattableStringFactory.Create($"DELETE FROM \"{table}\" WHERE uid = {{0}}", uid));
        sql.Execute($"UPDATE accounts SET session_hash = NULL, delete_ts = NULL, is_removed = 1 WHERE uid = {uid}");
    }

    /// <summary>Found by any of its keys; one with another key has no word on whether that is a visitor's.</summary>
    private static AccountRecord? Find(Sql sql, string uid, string auth) => sql
        .Query(
            $"""
            SELECT accounts.auth_hash, session_hash, is_visitor, delete_ts, is_removed, is_banned
            FROM accounts LEFT JOIN account_keys ON account_keys.uid = accounts.uid AND account_keys.auth_hash = {Account.Hash(auth)}
            WHERE accounts.uid = {uid}
            """,
            row => new AccountRecord((byte[])row[0], row[1] as byte[])
            {
                IsVisitor = row.IsDBNull(2) ? null : row.GetBoolean(2),
                DeleteTs = row.IsDBNull(3) ? double.PositiveInfinity : row.GetDouble(3),
                IsRemoved = row.GetBoolean(4),
                IsBanned = row.GetBoolean(5),
            })
        .SingleOrDefault();

    /// <summary>Earlier versions of the server kept each account in a file.</summary>
    private static AccountRecord? ReadAccountFile(string path)
    {
        try
        {
            return File.Exists(path)
                && JsonSerializer.Deserialize(File.ReadAllBytes(path), StoredJson.Default.AccountRecord) is { AuthHash.Length: > 0 } record
                ? record
                : null;
        }
        catch (JsonException)
        {
            return null;
        }
    }

    private static bool HoldsKey(RawNode player, string auth) =>
        player.GetValueOrDefault("auth") is string saved && Account.Matches(Account.Hash(saved), auth);

    private static string NewSecret() => Convert.ToHexStringLower(RandomNumberGenerator.GetBytes(SecretBytes));

    private async Task<AccountRecord?> AddAsync(string uid, string auth, IPAddress? caller)
    {
        var folder = PlayerFolder.Of(options.DataFolder, uid);
        var record = ReadAccountFile(Path.Combine(folder, PlayerFolder.AccountFile));
        if (record is null)
        {
            using var permit = _newAccounts.AttemptAcquire(caller);

            // A player with files but no record that can be read has to show the key that the stored save holds.
            if (!permit.IsAcquired)
                return null;
            if (Directory.Exists(folder) && !await profiles.ReadPlayerAsync(uid, player => HoldsKey(player, auth), "auth"))
                return null;
            if (!Directory.Exists(folder) && !profiles.HasRoom)
            {
                options.Log("a new player was refused: the rest of the disk is reserved for those who are here");
                return null;
            }

            record = new AccountRecord(Account.Hash(auth), null);
        }

        return await database.RunAsync(sql =>
        {
            sql.Execute(
                $"INSERT OR IGNORE INTO accounts (uid, auth_hash, session_hash) VALUES ({uid}, {record.AuthHash}, {record.SessionHash})");
            return Find(sql, uid, auth);
        });
    }

    internal sealed record AccountRecord(byte[] AuthHash, byte[]? SessionHash)
    {
        /// <summary>None for the account's first key, which is in the record itself.</summary>
        public bool? IsVisitor { get; init; }

        public double DeleteTs { get; init; } = double.PositiveInfinity;

        public bool IsRemoved { get; init; }

        public bool IsBanned { get; init; }
    }
}

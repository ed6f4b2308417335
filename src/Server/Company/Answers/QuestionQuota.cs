using System.Text.Json.Nodes;
using Murvel.Server.Core;

namespace Murvel.Server.Company;

/// <summary>How many questions one player has had, inside a transaction. Days begin at midnight, Greenwich time.</summary>
public sealed class QuestionQuota
{
    public const int PerDay = 30;

    /// <summary>There is no other limit than the day's.</summary>
    private const int InAll = int.MaxValue;

    private const long DaySeconds = 24 * 60 * 60;

    private readonly Sql _sql;
    private readonly string _uid;
    private readonly long _day;
    private int _total;
    private int _today;

    public QuestionQuota(Sql sql, string uid, TimeProvider time)
    {
        (_sql, _uid, _day) = (sql, uid, time.GetUtcNow().ToUnixTimeSeconds() / DaySeconds);
        _total = sql.Value<int>($"SELECT total FROM questions WHERE uid = {uid}");
        _today = sql.Value<int>($"SELECT today FROM questions WHERE uid = {uid} AND day = {_day}");
    }

    public bool IsUsedUp => _today >= PerDay;

    /// <param name="questions">Negative for one that got no answer.</param>
    public void Count(int questions)
    {
        (_total, _today) = (_total + questions, Math.Max(0, _today + questions));
        _sql.Execute($"INSERT OR REPLACE INTO questions VALUES ({_uid}, {_total}, {_day}, {_today})");
    }

    public JsonObject Describe() => new()
    {
        ["total_amount"] = _total,
        ["total_limit"] = InAll,
        ["daily_amount"] = _today,
        ["daily_limit"] = PerDay,
        ["next_daily_limit_reset_ts"] = (_day + 1) * DaySeconds,
    };
}

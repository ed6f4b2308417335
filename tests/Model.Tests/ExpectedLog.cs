using System.Reflection;
using System.Runtime.CompilerServices;
using Murvel.Shared.Diagnostics;
using Xunit.v3;

[assembly: Murvel.Model.Tests.LoggedErrorsFail]

namespace Murvel.Model.Tests;

/// <summary>What the running test logs. An error that it doesn't expect fails it, and so does an expected one that never comes.</summary>
public static class ExpectedLog
{
    private static readonly ConditionalWeakTable<object, Log> Logs = [];

    /// <summary>All lines so far, of any level.</summary>
    public static IReadOnlyList<string> Lines => Current?.Lines ?? [];

    private static Log? Current => TestContext.Current.Test is { } test ? Logs.GetOrCreateValue(test) : null;

    /// <summary>The test logs at least one error that contains this text, before or after this call.</summary>
    public static void Error(string part) => Current?.Expected.Add(part);

    [ModuleInitializer]
    internal static void Listen() => GameLog.Written += (level, message, exception) =>
    {
        if (Current is not { } log)
            return;

        lock (log)
        {
            log.Lines.Add(message);
            if (level == LogLevel.Error)
                log.Errors.Add($"{message} {exception}");
        }
    };

    internal static void Verify()
    {
        if (Current is not { } log)
            return;

        var unexpected = log.Errors.Where(error => !log.Expected.Exists(error.Contains)).Select(error => "Logged: " + error);
        var missed = log.Expected.Where(part => !log.Errors.Exists(error => error.Contains(part))).Select(part => "Not logged: " + part);
        if (unexpected.Concat(missed).Distinct().Take(10).ToList() is [_, ..] faults)
            Assert.Fail(string.Join('\n', faults));
    }

    private sealed class Log
    {
        public List<string> Lines { get; } = [];

        public List<string> Errors { get; } = [];

        public List<string> Expected { get; } = [];
    }
}

/// <summary>Looks at each test's log when the test is over.</summary>
[AttributeUsage(AttributeTargets.Assembly)]
public sealed class LoggedErrorsFailAttribute : BeforeAfterTestAttribute
{
    public override void After(MethodInfo methodUnderTest, IXunitTest test) => ExpectedLog.Verify();
}

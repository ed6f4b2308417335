using System.Text.RegularExpressions;

namespace Murvel.Model.Tests;

/// <summary>Keeps the JSON of rules short.</summary>
internal static partial class RuleText
{
    /// <summary>Writes out each <c>#3</c> as a constant amount.</summary>
    public static string Expand(string json) => Constant().Replace(json, """{ "type": "single", "amount": $1 }""");

    [GeneratedRegex(@"#(-?\d+(\.\d+)?)")]
    private static partial Regex Constant();
}

using System.Globalization;

namespace Murvel.Server.Core;

/// <summary>
/// The tables, as the numbered steps in the folder <c>Steps</c>. A database knows the last step that it has had. A step that was
/// released is never changed: add another.
/// </summary>
internal static class Schema
{
    private const string Prefix = "steps/";

    /// <exception cref="IOException">A later version of the server has written the database.</exception>
    public static void Upgrade(Sql sql)
    {
        var assembly = typeof(Schema).Assembly;
        var steps = assembly.GetManifestResourceNames().Where(name => name.StartsWith(Prefix, StringComparison.Ordinal))
            .ToDictionary(name => int.Parse(name[Prefix.Length..].Split('-')[0], CultureInfo.InvariantCulture));
        var version = sql.Value<int>($"PRAGMA user_version");
        if (version > steps.Count)
            throw new IOException($"The database is of version {version}, and this server knows only {steps.Count}.");

        for (var number = version + 1; number <= steps.Count; number++)
        {
            using var step = new StreamReader(assembly.GetManifestResourceStream(steps[number])!);
            sql.RunScript($"BEGIN; {step.ReadToEnd()}; PRAGMA user_version = {number}; COMMIT");
        }
    }
}

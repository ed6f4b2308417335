using Murvel.Shared.Checks;

namespace Murvel.Tools.Checks;

/// <summary>
/// Whatever has to stay unused for now stands in a folder "Spare", with a page that shows it, or says so in the line above: "Unused: " and why.
/// </summary>
internal static class IdleReason
{
    private const string Mark = "Unused: ";
    private const string Folder = "Spare";

    /// <param name="root">The folder from which places are told.</param>
    public static bool IsGiven(string root, Place place)
    {
        string file = Path.Combine(root, place.File);
        return Path.GetFileName(Path.GetDirectoryName(file)) == Folder
            || File.Exists(file) && File.ReadLines(file).Take(Math.Max(place.Line, 1)).TakeLast(2).Any(line => line.Contains(Mark));
    }
}

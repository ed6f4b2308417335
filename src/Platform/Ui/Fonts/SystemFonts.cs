/*
 * Searches the usual font folders of the system on the first use of Paths and keeps the paths of
 * those wanted files that exist, in the order of Wanted. The search runs once, so a font installed
 * later isn't noticed until the next start. It goes by file name alone and opens none of the
 * fonts.
 */
namespace Murvel.Platform.Ui;

/// <summary>Finds typefaces of the desktop for the scripts that the game's own font lacks.</summary>
internal static class SystemFonts
{
    // The first that has a letter is used, so fonts with few large scripts come before those that have everything.
    private static readonly string[] Wanted =
    [
        "DejaVuSans.ttf", "segoeui.ttf", "NotoSans-Regular.ttf", "LiberationSans-Regular.ttf", "Arial.ttf",
        "NotoSansArabic-Regular.ttf", "NotoNaskhArabic-Regular.ttf", "NotoSansHebrew-Regular.ttf",
        "NotoSansThai-Regular.ttf", "LeelawUI.ttf", "NotoSansDevanagari-Regular.ttf", "Nirmala.ttc", "Nirmala.ttf",
        "NotoSansCJK-Regular.ttc", "NotoSansCJKsc-Regular.otf", "msyh.ttc", "YuGothR.ttc", "malgun.ttf", "Hiragino Sans GB.ttc",
        "AppleSDGothicNeo.ttc", "wqy-microhei.ttc", "DroidSansFallbackFull.ttf", "Arial Unicode.ttf",
    ];

    private static readonly Lazy<string[]> Found = new(Search);

    public static IReadOnlyList<string> Paths => Found.Value;

    private static string[] Search()
    {
        var home = Environment.GetFolderPath(Environment.SpecialFolder.UserProfile);
        string[] folders =
        [
            Environment.GetFolderPath(Environment.SpecialFolder.Fonts), "/usr/share/fonts", "/usr/local/share/fonts",
            Path.Combine(home, ".fonts"), Path.Combine(home, ".local/share/fonts"), "/System/Library/Fonts", "/Library/Fonts",
        ];
        // Folders that can't be read are passed over instead of ending the search with an
        // exception.
        var options = new EnumerationOptions { RecurseSubdirectories = true, IgnoreInaccessible = true };
        // The same name in several folders, or in another case, counts once and the earlier folder
        // wins. Ungrouped, ToDictionary would throw on the second one.
        var files = folders.Where(folder => folder.Length > 0 && Directory.Exists(folder))
            .SelectMany(folder => Directory.EnumerateFiles(folder, "*", options))
            .GroupBy(path => Path.GetFileName(path), StringComparer.OrdinalIgnoreCase)
            .ToDictionary(group => group.Key, group => group.First(), StringComparer.OrdinalIgnoreCase);
        // A name without a file gives null, which OfType drops, so the result may be empty.
        return Wanted.Select(name => files.GetValueOrDefault(name)).OfType<string>().ToArray();
    }
}

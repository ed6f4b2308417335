/*
 * Runs the content check on a folder and tells the problems, with idle kinds and warnings on
 * request. Only problems decide the exit code: what the two options add is printed to standard
 * output and changes nothing in the result.
 */
using Murvel.Shared.Checks;
using Murvel.Tools.Browsing;
using Murvel.Tools.Checks;

namespace Murvel.Tools.Commands;

public sealed class CheckCommand : ICommand
{
    private const string Unused = "--unused";
    private const string Warnings = "--warnings";

    public string Usage => $"[CONTENT] [{Unused}] [{Warnings}]: tells everything that is wrong in the content folder, and on request what nothing "
        + "uses and what templates could do better";

    public int Run(string[] args)
    {
        var (tellsUnused, tellsWarnings) = (args.Contains(Unused), args.Contains(Warnings));
        // The options may stand anywhere, so they are taken out before the rest is read as a
        // folder. A remaining argument that starts with a dash is refused, so a mistyped option
        // isn't taken for a path.
        args = [.. args.Except([Unused, Warnings])];
        if (args.Length > 1 || args is [['-', ..]])
            return CommandLine.Misused;

        string folder = Path.GetFullPath(args.FirstOrDefault() ?? LocalPath.AssetsPath);
        var check = new ContentCheck(folder);
        // Idle kinds need the design checker's result, so they are skipped when there is none.
        if (tellsUnused && check.Design is { } design)
            foreach (var (place, what) in new IdleKinds(folder).Find(design))
                Console.WriteLine($"{place}: warning: nothing uses {what}");
        foreach (var warning in tellsWarnings ? check.Warnings : [])
            Console.WriteLine($"{warning.Place}: warning: {warning.Message}");
        return Tell(Find(check));
    }

    /// <summary>Here each text has to be there in all languages.</summary>
    public static List<ContentProblem> Find(ContentCheck check) => [.. check.Problems, .. ContentCheck.FindMissingTexts(check.Texts)];

    /// <summary>
    /// PackCommand uses this too and stops on any result but 0. Problems go to the error stream,
    /// the summary to standard output.
    /// </summary>
    internal static int Tell(IReadOnlyCollection<ContentProblem> problems)
    {
        foreach (var problem in problems)
            Console.Error.WriteLine(problem);

        Console.WriteLine(problems.Count == 0 ? "The content is in order." : $"Errors in the content: {problems.Count}");
        return problems.Count == 0 ? 0 : CommandLine.Failed;
    }
}

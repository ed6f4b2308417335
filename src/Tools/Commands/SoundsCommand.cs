/*
 * Measures the game's sounds, prints a table of them and then the pairs that are hard to tell
 * apart. Run calls Measure, which loads the clips named in the table audio_views and makes a
 * SoundReport of each, and hands the reports to FindTwins for the comparison. Both helpers are
 * static and keep no state.
 */
using System.Text.RegularExpressions;
using Murvel.Model.Interface;
using Murvel.Platform.Audio;
using Murvel.Platform.Stages;
using Murvel.Shared.Authoring;
using Murvel.Shared.Serialization;
using Murvel.Tools.Browsing;
using Murvel.Tools.Listening;

namespace Murvel.Tools.Commands;

public sealed class SoundsCommand : ICommand
{
    public string Usage => "[PATTERN] [FOLDER/]: measures all sounds, or those whose name matches, and writes them as WAV files";

    public int Run(string[] args)
    {
        // Only a last argument that ends in a separator is a folder. It is cut off before the
        // count, so that at most the pattern is left.
        var folder = args.Length > 0 && Path.EndsInDirectorySeparator(args[^1]) ? args[^1] : null;
        if (folder is not null)
            args = args[..^1];
        if (args.Length > 1)
            return CommandLine.Misused;

        var reports = Measure(args.FirstOrDefault() ?? "");
        if (reports.Count == 0)
            return CommandLine.Failed;

        Console.WriteLine("  LUFS  heard  peak  <30Hz >250Hz  seam     s");
        foreach (var report in reports.OrderBy(report => report.Heard))
        {
            Console.WriteLine(
                $"{report.Loudness,6:0.0} {report.Heard,6:0.0} {report.Peak,5:0.00} {report.Rumble,6:0%} {report.Body,6:0%} " +
                $"{report.Seam,5:0.0} {report.Clip.Length,5:0.0}  {report.View.Id}  {report.View.Path}");
            if (folder is not null)
                WaveFile.Write(Path.Combine(folder, report.View.Id + ".wav"), report.Clip);
        }

        // Clips that repeat are left out of the comparison.
        foreach (var (one, other, difference) in FindTwins(reports.FindAll(report => !report.Clip.Repeats)))
            Console.WriteLine($"alike but for {difference:0.0} dB: {one.View.Id} {other.View.Id}");
        return 0;
    }

    /// <summary>Sounds that are hard to tell from each other.</summary>
    public static List<(SoundReport One, SoundReport Other, double Difference)> FindTwins(List<SoundReport> sounds)
    {
        // The list is filled once, so each shape is computed a single time although it takes part
        // in many pairs.
        var shapes = sounds.Select(sound => new SoundShape(sound)).ToList();
        // Pairs each sound only with later ones, so no pair comes twice and none is compared with
        // itself: 4 sounds give 3 + 2 + 1 = 6 pairs, and 0 or 1 give none.
        var pairs = Enumerable.Range(0, sounds.Count).SelectMany(i => Enumerable.Range(i + 1, sounds.Count - i - 1).Select(j => (i, j)));
        // The parallel query promises no order, so the sorting by difference also makes the output
        // steady. The closest pair comes first.
        return [.. pairs.AsParallel().Select(pair => (sounds[pair.i], sounds[pair.j], shapes[pair.i].DifferenceTo(shapes[pair.j])))
            .Where(pair => pair.Item3 < SoundShape.Twins).OrderBy(pair => pair.Item3)];
    }

    /// <summary>All sounds of the game whose ids match.</summary>
    public static List<SoundReport> Measure(string pattern)
    {
        var assets = new Stage(GameContent.Open()).Assets;
        var views = (RawNode)new AuthoredContent(assets.Content.Folder!).ReadTables()["audio_views"]!;
        // ToList loads all clips one after another on this thread; only the measuring below runs
        // in parallel.
        var sounds = views.Keys.Where(id => Regex.IsMatch(id, pattern))
            .Select(id => new AudioView(id, views.GetNode(id))).Select(view => (View: view, Clip: assets.Load<AudioClip>(view.Path)!)).ToList();
        // AsOrdered keeps the order of the table.
        return [.. sounds.AsParallel().AsOrdered().Select(sound => new SoundReport(sound.View, sound.Clip))];
    }
}

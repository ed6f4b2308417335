using Murvel.Shared.Authoring;
using Murvel.Shared.Checks;
using Murvel.Shared.Diagnostics;
using Murvel.Shared.Serialization;

namespace Murvel.Model.Core;

/// <summary>
/// Watches the real load of the design data and turns whatever goes wrong in it into problems with their places. A record that
/// fails is left out, and what fails only for lack of it is not told again.
/// </summary>
internal sealed partial class DesignAudit(Origins origins)
{
    private static readonly Place AnyPlace = new("content/design");

    private readonly HashSet<string> _lostTables = [];
    private readonly HashSet<(string Table, string Id)> _brokenEntries = [];

    /// <summary>What is being built or linked, and where it is written.</summary>
    private (string Name, SourcePlace? Place) _subject = ("design", null);

    public List<ContentProblem> Problems { get; } = [];

    /// <summary>The keys of registered classes that the content uses.</summary>
    public HashSet<(Type Family, string Key)> UsedKinds { get; } = [];

    /// <summary>Runs a step of the load.</summary>
    /// <param name="written">The step's text or object in the content, for its place.</param>
    /// <returns>False if it failed.</returns>
    public bool Guard(string name, object? written, Action step)
    {
        var (subject, lastRead) = (_subject, _lastRead);
        (_subject, _lastRead) = ((name, origins.Of(written)), null);
        try
        {
            step();
            return true;
        }
        catch (Exception e)
        {
            if (e is not ToldException)
                ReportFailure(e);
            return false;
        }
        finally
        {
            (_subject, _lastRead) = (subject, lastRead);
        }
    }

    public T BuildRecord<T>(string key, RawNode node, Func<RawNode, T> build)
    {
        T record = default!;
        if (Guard(key, node, () => record = build(node)))
            return record;

        Excuse(node);
        _lostTables.Add(key);
        throw new ToldException();
    }

    public void BuildEntry(string table, string id, RawNode entries, Action build)
    {
        if (Guard($"{table} '{id}'", id, build))
            return;

        _brokenEntries.Add((table, id));
        Excuse(entries[id]);
    }

    public void UseKind(RawNode node, Type family, string key)
    {
        UsedKinds.Add((family, key));
        var known = ModelFactoryManager.Factory.VariantsOf(family);
        if (!known.ContainsKey(key))
            Fail(origins.Of(key) ?? origins.Of(node), $"no {family.Name} of type '{key}'{Spelling.Suggest(key, known.Keys)}");
    }

    public void FailLookup(IDesignTable table, string? id)
    {
        if (_brokenEntries.Contains((table.CollectionName, id ?? "")))
            throw new ToldException();
        if (string.IsNullOrEmpty(id) && _lastRead is var (node, key) && node.IndexOf(key) < 0)
            Fail(origins.Of(node), DescribeMissing(node, key));
        Fail(origins.Of(id) ?? LastPlace, DescribeDangling(table, id ?? ""));
    }

    public void FailMissingTable(string key)
    {
        _lostTables.Add(key);
        Problems.Add(new ContentProblem(AnyPlace, $"the table '{key}' has no file"));
        throw new ToldException();
    }

    public void FailIfLost(string table)
    {
        if (_lostTables.Contains(table))
            throw new ToldException();
    }

    public void FailIfBroken(string table)
    {
        if (_brokenEntries.Any(entry => entry.Table == table))
            throw new ToldException();
    }

    public void ReportMissing(RawNode node, string key) => Report(node, key, DescribeMissing(node, key));

    public void Report(RawNode node, string key, string message) => Report(origins.Of(node, key), message);

    /// <param name="written">A text of the content, such as an id that a record has kept.</param>
    public void Report(string written, string message) => Report(origins.Of(written), message);

    /// <summary>What the records log as errors is wrong in the content, too.</summary>
    public void OnLogged(LogLevel level, string message, Exception? exception)
    {
        if (level == LogLevel.Error)
            Report(LastPlace, message);
    }

    private static string DescribeDangling(IDesignTable table, string id) =>
        $"no '{id}' in {(table.CollectionName == "unknown" ? "its table" : table.CollectionName)}{Spelling.Suggest(id, table.Ids)}";

    private void ReportFailure(Exception failure)
    {
        if (failure is KeyNotFoundException && _lastRead is var (node, key) && node.IndexOf(key) < 0)
            Report(origins.Of(node), DescribeMissing(node, key));
        else if (failure is DescriptionException lookup)
            Report(origins.Of(lookup.Key) ?? LastPlace, failure.Message);
        else if (failure is FormatException or InvalidCastException or OverflowException or ArgumentException or InvalidDataException)
            Report(LastPlace, failure.Message);
        else
            Report(LastPlace, $"{failure.Message} ({failure.StackTrace?.Split('\n')[0].Trim()})");
    }

    private void Fail(SourcePlace? place, string message)
    {
        Report(place, message);
        throw new ToldException();
    }

    private void Report(SourcePlace? place, string message) => Report(place ?? _subject.Place, _subject.Name, message);

    private void Report(SourcePlace? place, string subject, string message) =>
        Problems.Add(new ContentProblem(place?.Place ?? AnyPlace, $"{subject}: {message}"));

    /// <summary>Ends the building of a record whose problem is noted already.</summary>
    private sealed class ToldException : Exception;
}

/*
 * Records which keys the load reads from the raw design tree, so that a later pass can report the
 * keys nothing asked for. Watch has to run before the reading, because it hooks this audit into
 * the nodes. Reads then arrive through the INodeWatcher callbacks, which also compare the written
 * value with the requested type. ReportUnreadKeys walks the same tree after the load and skips
 * what was excused or belongs to a lost table.
 */
using Murvel.Shared.Authoring;
using Murvel.Shared.Checks;
using Murvel.Shared.Serialization;

namespace Murvel.Model.Core;

/// <content>Which keys were read, and as what.</content>
internal sealed partial class DesignAudit : INodeWatcher
{
    private readonly Dictionary<RawNode, HashSet<string>> _askedKeys = [];
    private readonly HashSet<RawNode> _whollyRead = [];
    private readonly HashSet<object> _excused = [];
    /// <summary>
    /// Guard clears this on entry and restores it on exit, so a failure is placed at the last key
    /// read within its own step.
    /// </summary>
    private (RawNode Node, string Key)? _lastRead;

    private SourcePlace? LastPlace => _lastRead is var (node, key) ? origins.Of(node, key) : null;

    public void Watch(RawNode tree) => RawNodeExtension.ForEachJsonConditional(tree, null, (_, node) =>
    {
        node.Watcher = this;
        return false;
    });

    /// <summary>Keys in and below this value are not expected to be read.</summary>
    public void Excuse(object? value)
    {
        if (value is not null)
            _excused.Add(value);
    }

    void INodeWatcher.OnRead(RawNode node, string key)
    {
        _lastRead = (node, key);
        _askedKeys.TryAdd(node, []);
        _askedKeys[node].Add(key);
    }

    void INodeWatcher.OnReadAll(RawNode node) => _whollyRead.Add(node);

    void INodeWatcher.OnReadAs(RawNode node, string key, Type type)
    {
        // An absent key is no mismatch. Fail throws, so the check for a sharp sign is reached only
        // by values that fit the type.
        if (node.IndexOf(key) is >= 0 and var index && DescribeMismatch(node.GetAt(index).Value, type) is { } mismatch)
            Fail(origins.Of(node, key), $"'{key}' {mismatch}");

        // A colour that is written with one would silently give the default.
        if (node.IndexOf(key) is >= 0 and var at && node.GetAt(at).Value is string text && text.StartsWith('#'))
            Report(node, key, $"Sharp sign # is prohibited. Remove sharp from '{text}'");
    }

    public void ReportUnknownTables(IEnumerable<string> unknown, IReadOnlyCollection<string> known)
    {
        foreach (var key in unknown)
        {
            // Marking the table as lost keeps ReportUnreadKeys from listing its content as well.
            _lostTables.Add(key);
            Report(origins.Of(key), key, $"there is no such table{Spelling.Suggest(key, known)}");
        }
    }

    public void ReportUnreadKeys(RawNode tree)
    {
        foreach (var (table, value) in tree)
        {
            if (!_lostTables.Contains(table))
                ReportUnreadKeys(value, table);
        }
    }

    private void ReportUnreadKeys(object? value, string table)
    {
        if (value is null || _excused.Contains(value))
            return;
        foreach (var element in value as RawList ?? [])
            ReportUnreadKeys(element, table);
        if (value is not RawNode node)
            return;

        var asked = _askedKeys.GetValueOrDefault(node) ?? [];
        for (var i = 0; i < node.Count; i++)
        {
            var (key, child) = node.GetAt(i);
            // Only values under read keys are walked further, so an unread object gives one
            // problem at its own key and none for its content. The suggestions come from keys that
            // were asked for but are absent here, as a misspelt key leaves the right one missing.
            if (asked.Contains(key) || _whollyRead.Contains(node))
                ReportUnreadKeys(child, table);
            else
                Report(origins.Of(key), table, $"nothing reads '{key}'{Spelling.Suggest(key, asked.Where(other => node.IndexOf(other) < 0))}");
        }
    }

    private static string DescribeMissing(RawNode node, string key)
    {
        var written = Spelling.Closest(key, Enumerable.Range(0, node.Count).Select(i => node.GetAt(i).Key));
        return $"'{key}' is missing{(written is null ? "" : $"; did you mean it by '{written}'?")}";
    }

    private static string? DescribeMismatch(object? value, Type type)
    {
        var found = RawNodeExtension.Describe(value);
        if (type.IsEnum)
        {
            var text = RawValue.ToText(value);
            return Enum.TryParse(type, text, ignoreCase: true, out _) ? null : $"is one of {string.Join(", ", Enum.GetNames(type))}, not {found}";
        }

        // Enums must be handled before this, since GetTypeCode gives the code of their underlying
        // integer. A text may be anything but an object or a list, even null. The double 3.0
        // passes as whole, 3.5 does not.
        return Type.GetTypeCode(type) switch
        {
            TypeCode.Boolean => value is bool ? null : $"is true or false, not {found}",
            TypeCode.String => value is RawNode or RawList ? $"is a text, not {found}" : null,
            _ => value is int or long || value is double number && double.IsInteger(number) ? null : $"is a whole number, not {found}",
        };
    }
}

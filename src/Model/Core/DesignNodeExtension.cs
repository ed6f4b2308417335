using System.Diagnostics.CodeAnalysis;
using Murvel.Shared.Serialization;

namespace Murvel.Model.Core;

/// <summary>
/// Getters for texts that name something else. In the game they only read; a check of the content also makes sure that what they
/// name exists. An empty text names nothing.
/// </summary>
public static class DesignNodeExtension
{
    /// <summary>The id of a record of this class.</summary>
    [return: NotNullIfNotNull(nameof(defaultValue))]
    public static string? GetId<T>(this RawNode node, string key, string? defaultValue = "") =>
        node.ExpectId<T>(node.GetString(key, defaultValue));

    public static List<string> GetIds<T>(this RawNode node, string key) => node.GetStringList(key).ConvertAll(node.ExpectId<T>)!;

    /// <summary>Whole numbers by the ids of records of this class, in the order in which they are written.</summary>
    public static OrderedDictionary<string, int> GetAmounts<T>(this RawNode node, string key)
    {
        var written = node.TryGetNode(key);
        var amounts = new OrderedDictionary<string, int>(written.Count);
        foreach (var id in written.Keys)
            amounts.Add(node.ExpectId<T>(id), written.GetInt(id));
        return amounts;
    }

    /// <summary>For an id that was read in another way, such as a key.</summary>
    [return: NotNullIfNotNull(nameof(id))]
    public static string? ExpectId<T>(this RawNode node, string? id) => Mention(node, id, MentionKind.Id, typeof(T));

    /// <summary>A term of the game's texts.</summary>
    [return: NotNullIfNotNull(nameof(defaultValue))]
    public static string? GetTerm(this RawNode node, string key, string? defaultValue = "") =>
        node.ExpectTerm(node.GetString(key, defaultValue));

    public static List<string> GetTerms(this RawNode node, string key) => node.GetStringList(key).ConvertAll(node.ExpectTerm)!;

    /// <summary>For a term that is put together, such as from the record's id.</summary>
    [return: NotNullIfNotNull(nameof(term))]
    public static string? ExpectTerm(this RawNode node, string? term) => Mention(node, term, MentionKind.Term);

    /// <summary>The address of a template, icon, sound or other asset.</summary>
    [return: NotNullIfNotNull(nameof(defaultValue))]
    public static string? GetAddress(this RawNode node, string key, string? defaultValue = "") =>
        node.ExpectAddress(node.GetString(key, defaultValue));

    public static List<string> GetAddresses(this RawNode node, string key) => node.GetStringList(key).ConvertAll(node.ExpectAddress)!;

    [return: NotNullIfNotNull(nameof(address))]
    public static string? ExpectAddress(this RawNode node, string? address) => Mention(node, address, MentionKind.Address);

    /// <summary>A product of the store. One of the price groups has to list it.</summary>
    public static string GetTransaction(this RawNode node, string key) => node.ExpectTransaction(node.GetString(key));

    public static List<string> GetTransactions(this RawNode node, string key) => node.GetStringList(key).ConvertAll(node.ExpectTransaction)!;

    /// <summary>The key of a class that registers itself with a <see cref="Shared.Factories.TypeKeyAttribute{TFamily}"/>.</summary>
    public static string GetKind<TFamily>(this RawNode node, string key)
    {
        var kind = node.GetString(key);
        (node.Watcher as DesignAudit)?.UseKind(node, typeof(TFamily), kind);
        return kind;
    }

    /// <summary>A record's "version"; 0.0.0 if it states none.</summary>
    public static Shared.Versions.Version GetVersion(this RawNode node) => new(node.GetString("version", "0.0.0"));

    /// <summary>A whole number that every record has to state, for no default makes sense. The check tells where it is missing.</summary>
    public static int RequireInt(this RawNode node, string key)
    {
        RequireKey(node, key);
        return node.GetInt(key);
    }

    /// <summary>A rule that only bad content breaks; the check tells it at the key.</summary>
    public static void Require(this RawNode node, bool condition, string key, string message)
    {
        if (!condition)
            (node.Watcher as DesignAudit)?.Report(node, key, message);
    }

    /// <summary>The object is kept as it is and read in play, so the check can't know which of its keys are used.</summary>
    public static RawNode ReadLater(this RawNode node)
    {
        (node.Watcher as DesignAudit)?.Excuse(node);
        return node;
    }

    private static void RequireKey(RawNode node, string key)
    {
        if (node.IndexOf(key) < 0)
            (node.Watcher as DesignAudit)?.ReportMissing(node, key);
    }

    [return: NotNullIfNotNull(nameof(id))]
    private static string? ExpectTransaction(this RawNode node, string? id) => Mention(node, id, MentionKind.Transaction);

    [return: NotNullIfNotNull(nameof(name))]
    private static string? Mention(RawNode node, string? name, MentionKind kind, Type? record = null)
    {
        if (!string.IsNullOrEmpty(name))
            (node.Watcher as DesignAudit)?.Mention(node, name, kind, record);
        return name;
    }
}

using Murvel.Shared.Data;

namespace Murvel.Client.Interface;

/// <summary>Something in a collection, as a <see cref="CodexController"/> shows it.</summary>
public interface ICodexItem
{
    string Id { get; }

    /// <summary>A term.</summary>
    string Name { get; }

    string Icon { get; }

    bool IsLocked { get; }

    Rarity Rarity { get; }

    bool IsNew { get; }

    /// <summary>Called before its cell is refreshed, so that it can stop being new.</summary>
    void OnSelected();
}

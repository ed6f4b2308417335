using Murvel.Model.Core;
using Murvel.Shared.Serialization;

namespace Murvel.Model.Places;

/// <summary>The window that greets the player on the first visit of a location.</summary>
public sealed class LocationWelcomeDescription(RawNode node)
{
    public const string HeaderIcon = "UI_Murvel/IconQuest";

    public string Header { get; } = node.GetTerm("header");

    public string Text { get; } = node.GetTerm("text");

    public string Icon { get; } = node.GetAddress("icon");

    public bool IsAvailable => Header.Length > 0;
}

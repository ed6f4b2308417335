using Murvel.Platform.Rendering;
using Murvel.Platform.Templates;

namespace Murvel.Client.Company;

/// <summary>How one kind of message looks.</summary>
[Authored]
public sealed class MessageSettings
{
    /// <summary>Of the player's own messages.</summary>
    public bool IsMyMessage { get; set; }

    public MessageType MessageType { get; set; }

    public Color TextColor { get; set; } = Color.White;

    public Color HeaderColor { get; set; } = Color.White;

    /// <summary>Of both texts; none for the row's own.</summary>
    public Material? Material { get; set; }

    public bool ShowActionButton { get; set; }

    /// <summary>A term; may be empty.</summary>
    public string ActionButtonTerm { get; set; } = "";
}

/// <summary>Who speaks, as far as it matters for the look.</summary>
public enum MessageType
{
    User = 0,
    Admin = 1,
    System = 2,
    Aas = 3,
    ClanLeader = 4,
    Assault = 5,
    AssaultReplay = 6,
}

using Murvel.Model.Core;
using Murvel.Platform.Textures;

namespace Murvel.Client.Support;

/// <summary>What is sent about a fault: the player's words and what the game adds to them.</summary>
public sealed class UserReport
{
    /// <summary>One line; reports that nobody wrote have one that begins with "#".</summary>
    public string Summary { get; set; } = "";

    public string Description { get; set; } = "";

    /// <summary>Where the player wants an answer; may be empty.</summary>
    public string Email { get; set; } = "";

    /// <summary>Facts about the run that it is about.</summary>
    public required IReadOnlyDictionary<string, string> DeviceMetadata { get; init; }

    /// <summary>None if there is no window to take it of.</summary>
    public Texture? Screenshot { get; set; }

    /// <summary>Files by the names that the server has for them.</summary>
    public IReadOnlyDictionary<string, byte[]> Attachments { get; set; } = new Dictionary<string, byte[]>();
}

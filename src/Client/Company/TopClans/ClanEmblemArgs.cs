using Murvel.Platform.Rendering;
using Murvel.Platform.Templates;

namespace Murvel.Client.Company;

/// <summary>Asks for a clan's flag on a renderer's material.</summary>
public sealed record ClanEmblemArgs(RenderObjectSO Settings, Renderer Renderer, ClanLook Look);

/// <summary>What the picture is made with.</summary>
[Authored]
public sealed class RenderObjectSO
{
    /// <summary>A template with a <see cref="RenderObjectClanEmblem"/>.</summary>
    public string Path { get; set; } = "";

    /// <summary>Width and height of the texture in pixels.</summary>
    public int Resolution { get; set; } = 128;
}

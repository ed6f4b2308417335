/*
 * Reads the organizer's description from the game's resources and creates from it the three
 * packages, which share one server configuration step but find their copies separately.
 */
using Murvel.Shared.Packages;
using Murvel.Shared.Serialization;

namespace Murvel.Client.Core;

/// <summary>The packages that can be updated without a new build.</summary>
public sealed class ExternalResourcesManager
{
    public ExternalResourcesManager(GameManager manager, AsyncValue<ServerConfig> getServerConfig)
    {
        // A missing file is read as an empty object.
        var organizer = JSONUtil.ReadJsonText(manager.Resources.ReadText("references_organizer.json") ?? "{}");
        // Must be set before the packages, because Create looks up each id in its Packages.
        Description = new ReferencesOrganizerDescription(organizer, manager.Resources.DesignFolder, manager.Stage.Folders.Persistent);
        References = Create("references");
        PatchNotes = Create("patch_notes");
        LocalizationStrings = Create("localization_strings");

        ExternalResource Create(string id) => new(manager, getServerConfig, Description.Packages[id]);
    }

    public ReferencesOrganizerDescription Description { get; }

    /// <summary>The design data.</summary>
    public ExternalResource References { get; }

    public ExternalResource PatchNotes { get; }

    public ExternalResource LocalizationStrings { get; }
}

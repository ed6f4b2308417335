using Murvel.Model.Core;
using Murvel.Shared.Authoring;
using Murvel.Shared.Packages;

namespace Murvel.Server.Core;

/// <summary>
/// The design data by which the server prices and rewards: the package that it gives its clients, or else the content folder that
/// they carry. It is read once, when it is first needed.
/// </summary>
public sealed class DesignData(GameServerOptions options)
{
    private readonly Lazy<Task<References>> _references = new(() => Task.Run(() => options.Design ?? Load(options.PackagesFolder)));

    private readonly Lazy<Task<GameTexts>> _texts = new(() => Task.Run(() => LoadTexts(options.PackagesFolder)));

    /// <exception cref="IOException">There is no design data that can be used.</exception>
    public Task<References> LoadAsync() => _references.Value;

    /// <inheritdoc cref="LoadAsync"/>
    public Task<GameTexts> LoadTextsAsync() => _texts.Value;

    private static GameTexts LoadTexts(string? packagesFolder) =>
        new(packagesFolder is not null && Path.Combine(packagesFolder, "localization_strings.bytes") is var package && File.Exists(package)
            ? ReferencesRepository.UnpackFromBytes(File.ReadAllBytes(package))
            : new AuthoredContent(FindContent()).ReadTexts());

    private static References Load(string? packagesFolder)
    {
        try
        {
            if (packagesFolder is not null && Path.Combine(packagesFolder, "references.bytes") is var package && File.Exists(package))
                return References.Load(ReferencesRepository.UnpackFromBytes(File.ReadAllBytes(package)));

            var content = new AuthoredContent(FindContent());
            var tables = content.ReadTables();
            content.ThrowProblems();
            return References.Load(tables);
        }
        catch (Exception e) when (e is not IOException)
        {
            throw new IOException($"The design data can't be read: {e.Message}", e);
        }
    }

    private static string FindContent() => ContentFolder.Path
        ?? throw new DirectoryNotFoundException("There is no design data: name a folder with references.bytes by --packages.");
}

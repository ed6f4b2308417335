using System.Globalization;
using Murvel.Platform.Rendering;
using Murvel.Platform.Stages;
using Murvel.Platform.Textures;
using Murvel.Shared.Serialization;
using Murvel.Shared.Storage;

namespace Murvel.Client.Interface;

/// <summary>
/// Without a graphics card, drawing the small world behind the loading screen takes as long as much of the start. So the next start shows
/// the photograph that the last one took, unless the program, its content or the window's size are others now.
/// </summary>
public sealed class LoadingPhotograph(Stage stage)
{
    private const string Name = "loading_";

    private readonly string _folder = stage.Folders.Persistent;

    /// <summary>Reads it on another core; gives none if there is none that fits.</summary>
    public Task<Texture?> FindAsync()
    {
        var (width, height) = (stage.Screen.Width, stage.Screen.Height);
        return Task.Run(() => Try<Texture?>(() => PathFor(width, height) is var path && File.Exists(path) ? Png.Read(File.ReadAllBytes(path)) : null));
    }

    public Task KeepAsync(RenderTexture photograph)
    {
        var picture = stage.Rendering.Read(photograph);
        return Task.Run(() => Try<object?>(() =>
        {
            var former = Directory.GetFiles(_folder, Name + "*");
            AtomicFile.Write(PathFor(picture.Width, picture.Height), Png.Write(picture));
            Array.ForEach(former, File.Delete);
            return null;
        }));
    }

    private string PathFor(int width, int height)
    {
        var key = new List<byte>();
        key.AddRange(BitConverter.GetBytes(width));
        key.AddRange(BitConverter.GetBytes(height));
        key.AddRange(typeof(LoadingPhotograph).Module.ModuleVersionId.ToByteArray());
        key.AddRange(typeof(Stage).Module.ModuleVersionId.ToByteArray());
        if (stage.Assets.Content.Folder is { } content)
        {
            foreach (var file in new DirectoryInfo(content).EnumerateFiles("*", SearchOption.AllDirectories).OrderBy(static file => file.FullName, StringComparer.Ordinal))
                key.AddRange(BitConverter.GetBytes(file.LastWriteTimeUtc.Ticks));
        }

        return Path.Combine(_folder, string.Create(CultureInfo.InvariantCulture, $"{Name}{(uint)BinaryHash.Hash(key):x8}.png"));
    }

    private T? Try<T>(Func<T> use)
    {
        try
        {
            return use();
        }
        catch (Exception e) when (e is IOException or UnauthorizedAccessException or FormatException)
        {
            stage.Log.Warning($"the loading screen's photograph: {e.Message}");
            return default;
        }
    }
}

/*
 * Opens windows in a running game and takes pictures of them. One session in the middle of the
 * story starts with the object, serves its visits one after another and ends with Dispose, so the
 * visits share its state and its log. Take by name only looks up the visit and passes it on. The
 * world map gets a session of its own, which ends with the call.
 */
using Murvel.Client.Core;
using Murvel.Model.Core;
using Murvel.Platform.Textures;
using Murvel.Playing;
using Murvel.Playing.Visits;

namespace Murvel.Tools.Browsing;

/// <summary>Takes pictures of windows in a running game, whose player is in the middle of the story.</summary>
internal sealed class WindowPhotographer(int width, int height) : IDisposable
{
    public const string AddressPrefix = "window/";
    public const string WorldMap = "worldmap";

    private readonly PlaySession _play = PlaySession.InMidGame(
        options: new PlayOptions { Width = width, Height = height, Language = Translator.CurrentLanguage, Draws = true }).WithoutPersonalOffer();

    public static Texture TakeWorldMap(int width, int height)
    {
        using var play = PlaySession.OnWorldMap(
            options: new PlayOptions { Width = width, Height = height, Language = Translator.CurrentLanguage, Draws = true });
        play.Game.QualityManager.Setup((int)QualityType.High);
        return play.Pass(1).TakePicture();
    }

    public List<WindowVisit> Visits => WindowVisit.All(_play);

    /// <summary>A window that logs errors is drawn all the same; they go to the console.</summary>
    public Texture Take(WindowVisit visit)
    {
        _play.ExpectError("");
        // Emptied before the window opens, so that the errors printed below aren't those of an
        // earlier one.
        _play.Log.Clear();
        visit.Open(_play);
        var picture = _play.TakePicture();
        // The log is read after the picture, so errors from drawing count too; a repeated line is
        // printed once.
        foreach (var error in _play.Log.Where(line => line.StartsWith("Error", StringComparison.Ordinal)).Distinct())
            Console.Error.WriteLine($"{visit.Name}: {error}");
        return picture;
    }

    public Texture? Take(string name)
    {
        if (Visits.Find(visit => visit.Name == name) is { } found)
            return Take(found);

        Console.Error.WriteLine($"There is no window {name}, only: {string.Join(' ', Visits.Select(visit => visit.Name))}");
        return null;
    }

    public void Dispose() => _play.Dispose();
}

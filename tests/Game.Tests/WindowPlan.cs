/*
 * Builds a game on a stage of its own, opens two dialogs in turn and returns the centre of their
 * confirm buttons in mouse coordinates. Draw keeps the game alive until both points are read and
 * then destroys it, while Find shows, measures and hides one dialog.
 */
using System.Numerics;
using Murvel.Client.Core;
using Murvel.Client.Interface;
using Murvel.Platform.Assets;
using Murvel.Platform.Stages;
using Murvel.Platform.Ui;

namespace Murvel.Game.Tests;

/// <summary>Tells where the buttons are on the screen, from the same windows laid out without one.</summary>
public static class WindowPlan
{
    public static (Vector2 AcceptTerms, Vector2 Quit) Draw()
    {
        var stage = new Stage(new Content(Content.FindFolder(), typeof(GameManager).Assembly));
        var game = GameManager.Create(stage, new GameSettings
        {
            Servers = MasterServerConfig.ForServer(new Uri("http://127.0.0.1:9/")),
            Language = Language.English,
        });
        var terms = Find(game, (LicenseDialogController window) => window.Show());
        var quit = Find(game, (SystemMessageDialog window) => window.ShowCloseApp());
        game.Owner.DestroyNow();
        return (terms, quit);
    }

    private static Vector2 Find<T>(GameManager game, Action<T> show) where T : ModalDialogController
    {
        var window = game.DialogsManager.Get<T>()!;
        show(window);
        // Sixty frames of 1/30 make two seconds; measured earlier, the button could still be on
        // its way.
        for (var i = 0; i < 60; i++)
            game.Stage.Frame(1.0 / 30); // It moves while it opens.
        var button = window.Owner.Down<Button>().Single(button => button.Owner.Name == "confirmButton");
        var area = ((Rect)button.Transform).ScreenArea();
        window.Hide();
        var centre = (area.Min + area.Max) / 2;
        // On a screen 600 high, a centre at 150 from the bottom becomes 450.
        return centre with { Y = game.Stage.Screen.Height - centre.Y }; // The mouse counts from the top.
    }
}

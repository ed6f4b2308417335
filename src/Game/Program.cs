using Murvel.Client.Clearing;
using Murvel.Platform.Assets;
using Murvel.Platform.Rendering;
using Murvel.Platform.Scenes;
using Murvel.Platform.Stages;

var stage = new Stage(new Content(Content.FindFolder(), typeof(ClearingGame).Assembly));
try
{
    using var window = new GameWindow(stage);
    stage.Scenes.Load("clearing", SceneMode.Single);
    window.Run();
    return 0;
}
catch (NoDisplayException error)
{
    Console.Error.WriteLine(error.Message);
    return 1;
}

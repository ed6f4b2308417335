using Murvel.Platform.Objects;

namespace Murvel.Platform.Stages;

public sealed partial class Stage
{
    /// <summary>
    /// One frame, in the order on which everything relies. Physics isn't here: the game steps it at the end of its own
    /// simulation tick, which an update drives.
    /// </summary>
    public void Frame(double realSeconds)
    {
        Time.Advance(realSeconds);

        Input.Sample();
        Ui.Dispatch();

        Objects.Update();

        Pools.Step();
        Scenes.Step();
        Navigation.Update();
        Assets.Deliveries.Deliver();
        Routines.Step();

        Animators.Advance(Time.Delta);

        Objects.LateUpdate();

        Ui.Layout();
        Audio.Update();
        Rendering.FindVisible();
        Display?.Draw(this);

        Routines.EndFrame();
        Objects.Sweep();
    }

    /// <summary>Tells all running components that the application was paused, resumed, focused or is about to quit.</summary>
    public void Notify(ApplicationEvent happening) => Objects.Notify(happening);
}

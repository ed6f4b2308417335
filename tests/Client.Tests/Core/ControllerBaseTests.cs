/*
 * Checks how long the listeners of a ControllerBase last, with a model that raises counts and a
 * view that writes down what it hears. Listen is called in OnCreate and holds until the object is
 * destroyed. ListenWhileShown is called in OnEnable, so it ends with hiding and has to be made
 * anew at each showing.
 */
using Murvel.Client.Core;
using Murvel.Platform.Objects;
using Murvel.Platform.Stages;

namespace Murvel.Client.Tests.Core;

public sealed class ControllerBaseTests
{
    [Fact]
    public void ListenersEndWhenTheViewIsHiddenOrGone()
    {
        var model = new Counter();
        var owner = new SceneObject(new Stage(), "view");
        // OnCreate reads Model, so it is set in this callback and not after Add.
        var view = owner.Add<CounterView>(view => view.Model = model);
        model.Raise(1);

        owner.SetActive(false);
        model.Raise(2);
        owner.SetActive(true);
        model.Raise(3);
        owner.DestroyNow();
        model.Raise(4);

        // 2 comes while the view is hidden and 4 after its end; a single "shown 3" proves that
        // showing it again doubles nothing.
        Assert.Equal(["always 1", "shown 1", "always 2", "always 3", "shown 3"], view.Heard);
        Assert.False(model.HasListeners);
    }

    private sealed class Counter
    {
        public delegate void CountHandler(int count);

        public event CountHandler? Changed;

        public bool HasListeners => Changed is not null;

        public void Raise(int count) => Changed?.Invoke(count);
    }

    private sealed class CounterView : ControllerBase
    {
        public Counter? Model { get; set; }

        public List<string> Heard { get; } = [];

        protected override void OnCreate() => Listen(Model, nameof(Model.Changed), (int count) => Heard.Add($"always {count}"));

        protected override void OnEnable() => ListenWhileShown(Model, nameof(Model.Changed), (int count) => Heard.Add($"shown {count}"));
    }
}

/*
 * Binds a view to the action at the head of a character's queue and drives it. A change of the
 * queue drops the current view and may bind another; the next Update starts that one, and later
 * ones run it until it is completed. Views are kept by action type and reused, so the current one
 * is dropped before Init binds a view again.
 */
using Murvel.Client.Core;
using Murvel.Model.Characters;

namespace Murvel.Client.Characters;

/// <summary>Keeps the view of a character's front action running. Idling and actions of the model alone have none.</summary>
public sealed class CharacterActionViews
{
    private readonly Dictionary<string, IActionView> _views = [];
    private readonly GameCharacterController _character;
    private readonly CharacterActions _actions;

    public CharacterActionViews(GameCharacterController character)
    {
        (_character, _actions) = (character, character.Model.Actions);
        _actions.Changed += ActionsOnChanged;
    }

    public IActionView? Current { get; private set; }

    public bool IsUnbreakable => Current?.IsUnbreakable ?? false;

    /// <summary>Once a frame, while the character lives.</summary>
    public void Update()
    {
        if (Current is { IsCompleted: true })
            DropCurrent();
        // A view starts here and not when it is bound, so one that is replaced before the next
        // frame is disposed without having started.
        if (Current is { IsPlaying: false } bound)
            bound.Start();
        Current?.Update();
    }

    public void DropCurrent()
    {
        var view = Current;
        // Cleared before the disposal, so whatever runs during it no longer finds this view as the
        // current one.
        Current = null;
        view?.Dispose();
    }

    public void Dispose()
    {
        _actions.Changed -= ActionsOnChanged;
        DropCurrent();
    }

    private void ActionsOnChanged(CharacterActions actions, CharacterAction head)
    {
        DropCurrent();
        // The last test skips an event whose action is no longer at the front of the queue.
        if (head == actions.DefaultAction || head.ModelAction || head != actions.Peek())
            return;
        Current = GetOrCreateActionView(head.Type, head);
    }

    private IActionView GetOrCreateActionView(string type, CharacterAction action)
    {
        // The character is given only when a view is built; a reused view receives just its new
        // action.
        if (!_views.TryGetValue(type, out var view))
            _views[type] = view = FactoryManager.Build<IActionView>(type, _character);
        view.Init(action);
        return view;
    }
}

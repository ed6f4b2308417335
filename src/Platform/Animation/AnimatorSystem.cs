/*
 * Advances each registered animator by the frame's time multiplied by its speed, and logs what one
 * throws so that the others still move on.
 */
namespace Murvel.Platform.Animation;

/// <summary>Advances all animators of a stage.</summary>
public sealed class AnimatorSystem
{
    private readonly List<Animator?> _animators = [];

    internal void Add(Animator animator) => _animators.Add(animator);

    internal void Remove(Animator animator)
    {
        // The slot is emptied, not cut out, so that a removal during Advance doesn't shift the
        // animators still to come.
        var index = _animators.IndexOf(animator);
        if (index >= 0)
            _animators[index] = null;
    }

    internal void Advance(float delta)
    {
        // Animators added during the loop lie beyond this count and wait for the next call.
        var count = _animators.Count;
        for (var i = 0; i < count; i++)
        {
            if (_animators[i] is not { } animator)
                continue;
            try
            {
                animator.Advance(delta * animator.Speed);
            }
            catch (Exception error)
            {
                animator.Stage.Log.Exception(error, animator);
            }
        }
        _animators.RemoveAll(static animator => animator is null);
    }
}

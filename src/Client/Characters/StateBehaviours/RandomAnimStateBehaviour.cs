using System.Numerics;
using Murvel.Platform.Animation;
using Murvel.Platform.Templates;

namespace Murvel.Client.Characters;

/// <summary>Picks a variant by weight into a parameter, and another one from time to time.</summary>
public class RandomAnimStateBehaviour : AnimatorBehaviour
{
    [Authored] private int[] _weights = [];
    [Authored] private string _randomParamName = "random";

    /// <summary>Otherwise the parameter is -1 until the first interval has passed.</summary>
    [Authored] private bool _setIndexOnStateEnter;
    [Authored] private bool _updateRandomIndexAfterTime = true;

    /// <summary>The shortest and the longest interval, in seconds.</summary>
    [Authored] private Vector2 _randomMinMaxTime;

    private float _timer;
    private float _randomTime;

    /// <summary>What the parameter gets next.</summary>
    private int _randIndex;

    public override void OnStateEnter(BodyAnimator animator, AnimatorState state, int layer)
    {
        var random = animator.Stage.Random;
        (_timer, _randomTime, _randIndex) = (0, random.Range(_randomMinMaxTime.X, _randomMinMaxTime.Y), Draw(random));
        animator.SetInt(_randomParamName, _setIndexOnStateEnter ? _randIndex : -1);
    }

    public override void OnStateUpdate(BodyAnimator animator, AnimatorState state, int layer)
    {
        _timer += animator.Stage.Time.Delta;
        if (!_updateRandomIndexAfterTime || _timer < _randomTime)
            return;

        animator.SetInt(_randomParamName, _randIndex);
        if (!animator.IsInTransition(layer))
            (_timer, _randIndex) = (0, Draw(animator.Stage.Random));
    }

    private int Draw(Random random)
    {
        var left = random.Next(_weights.Sum());
        var index = 0;
        while (index < _weights.Length - 1 && (left -= _weights[index]) >= 0)
            index++;

        return index;
    }
}

/// <summary>The same, but only while the character stands.</summary>
public sealed class RandomAnimEffectStateBehaviour : RandomAnimStateBehaviour
{
    public override void OnStateUpdate(BodyAnimator animator, AnimatorState state, int layer)
    {
        if (animator.GetFloat("MoveAnimIdx") <= 0.01f)
            base.OnStateUpdate(animator, state, layer);
    }
}

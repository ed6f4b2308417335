using Murvel.Model.Items;

namespace Murvel.Client.Interface;

/// <summary>Shows that someone needs care.</summary>
public interface IStatusView
{
    /// <param name="stat">What ails him.</param>
    /// <param name="value">What is left of his health or fullness, from 0 to 1.</param>
    void Setup(StatDescription stat, float value);

    void SetActive(bool isActive);
}

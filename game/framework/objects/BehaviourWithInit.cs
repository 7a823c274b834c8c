namespace Brindlecourt;

/// <summary>A component whose set-up runs once, when it is first needed.</summary>
public abstract class BehaviourWithInit : Behaviour
{
    private bool _isInitialized;

    public void InitIfNeeded()
    {
        if (!_isInitialized)
        {
            Init();
            _isInitialized = true;
        }
    }

    /// <summary>The set-up. Call <see cref="InitIfNeeded"/> instead.</summary>
    public virtual void Init()
    {
    }
}

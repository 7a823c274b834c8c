namespace Brindlecourt;

/// <summary>Copies of one hidden original, handed out again and again. It grows when none is free and never shrinks.</summary>
public class ReuseBehaviourPool : Behaviour
{
    private readonly List<ReuseBehaviour> _poolingList = [];
    private readonly List<ReuseBehaviour> _usingList = [];
    private ReuseBehaviour _original = null!;

    public ReuseBehaviour Original => _original;

    /// <summary>Those handed out, in the order in which they were taken. Only for looking.</summary>
    public IReadOnlyList<ReuseBehaviour> UsingList
    {
        get
        {
            ForgetDestroyed(_usingList);
            return _usingList;
        }
    }

    /// <param name="objectNum">How many copies to make in advance.</param>
    public void CreateInitialPool(ReuseBehaviour orizinal, int objectNum = 0)
    {
        _original = orizinal;
        _original.Object.SetParent(Object);
        _original.Object.ResetInLocal();
        _original.Object.SetActive(false);
        foreach (var made in Enumerable.Range(0, objectNum).Select(_ => Get()).ToList())
        {
            made.Release();
        }
    }

    /// <summary>Hands one out. Null when the pool's objects are of another kind.</summary>
    public new T? Get<T>()
        where T : ReuseBehaviour => Get() as T;

    protected virtual void Release(ReuseBehaviour target)
    {
        _usingList.Remove(target);
        target.Object.SetActive(false);
        target.Object.SetParent(Object);
        if (_poolingList.Contains(target))
        {
            return;
        }

        // Code that still holds it in this frame must not meet its next use.
        World.Current.Post(() =>
        {
            if (!_poolingList.Contains(target))
            {
                _poolingList.Add(target);
            }
        });
    }

    // The board destroys pooled pieces along with the blocks that hold them.
    private static void ForgetDestroyed(List<ReuseBehaviour> list) => list.RemoveAll(static item => !item.IsAlive);

    private ReuseBehaviour Get()
    {
        ForgetDestroyed(_poolingList);
        ReuseBehaviour taken;
        if (_poolingList.Count == 0)
        {
            taken = _original.Object.Copy(Object).Get<ReuseBehaviour>()!;
        }
        else
        {
            taken = _poolingList[^1];
            _poolingList.RemoveAt(_poolingList.Count - 1);
        }

        taken.Object.SetActive(true);
        taken.Init(Release);
        _usingList.Add(taken);
        return taken;
    }
}

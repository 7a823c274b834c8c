namespace Brindlecourt;

/// <summary>Fills the rows of a list. A row's object is used again for another one once it is out of sight.</summary>
public interface IStoryListScrollUpdater<in T>
{
    void OnUpdateCell(T cell, int index);

    void OnBeforeRecycleOrDisableCell(T cell)
    {
    }
}

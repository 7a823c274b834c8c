namespace Brindlecourt.Engine;

// Components that implement these get the pointer's events that hit their object, or one below it that does not handle them.

public interface IPointerDown
{
    void OnPointerDown(PointerEvent e);
}

/// <summary>The finger that went down here lifts, wherever it is by then, or begins to drag something above.</summary>
public interface IPointerUp
{
    void OnPointerUp(PointerEvent e);
}

/// <summary>Pressed and lifted here, without a drag.</summary>
public interface IPointerClick
{
    void OnPointerClick(PointerEvent e);
}

/// <summary>The mouse rests on what a click would reach here, or no longer does.</summary>
public interface IPointerOver
{
    void OnPointerOver(bool isOver);
}

/// <summary>What the four steps of a drag have in common: the same object gets them all.</summary>
public interface IDragged;

/// <summary>A finger goes down on something that can be dragged: the time to stop what still glides.</summary>
public interface IDragPossible : IDragged
{
    void OnDragPossible(PointerEvent e);
}

/// <summary>The finger has moved further than <see cref="Pointer.DragThreshold"/>.</summary>
public interface IDragBegin : IDragged
{
    void OnDragBegin(PointerEvent e);
}

public interface IDrag : IDragged
{
    void OnDrag(PointerEvent e);
}

public interface IDragEnd : IDragged
{
    void OnDragEnd(PointerEvent e);
}

/// <summary>The wheel turns above it.</summary>
public interface IScroll
{
    void OnScroll(PointerEvent e);
}

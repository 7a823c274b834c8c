using System.Collections;

namespace Brindlecourt;

/// <summary>The things that a story shows and no room holds. They go with the story's window at the latest.</summary>
public sealed class StoryObject : Behaviour
{
    [FromTemplate] private Canvas _canvas = null!;

    private readonly Dictionary<string, StoryObjectInstance> _instantiatedObjects = [];

    protected override void OnDestroyed()
    {
        foreach (var objectId in _instantiatedObjects.Keys.ToList())
        {
            Delete(objectId);
        }
    }

    public void OnReceiveCommand(StoryObjectCommand command, Action onFinished) => StartRoutine(Run(command, onFinished));

    private IEnumerator Run(StoryObjectCommand command, Action onFinished)
    {
        yield return null;
        var isNew = !_instantiatedObjects.ContainsKey(command.ObjectId);
        if (isNew)
        {
            yield return Create(command);
        }

        var animates = command.AnimationName != "";
        if (animates && _instantiatedObjects.GetValueOrDefault(command.ObjectId)?.Instance.Get<Animator>() is { IsAlive: true } animator)
        {
            animator.Play(command.AnimationName);
            yield return new WaitUntilAnimationFinished(animator);
        }

        if (command.Delete && (animates || !isNew))
        {
            Delete(command.ObjectId);
        }

        onFinished();
    }

    private IEnumerator Create(StoryObjectCommand command)
    {
        var handle = Assets.Load<SceneObject>(AssetAddressUtility.StoryTemplateAddress(command.AssetName));
        yield return handle;
        if (handle.Result is not { } template)
        {
            yield break;
        }

        var instance = template.Copy();
        _instantiatedObjects[command.ObjectId] = new StoryObjectInstance(instance, handle);
        if (instance.Get<Canvas>() is { } canvas)
        {
            // Over the story, and under the dialogs that it opens.
            (canvas.SortingLayer, canvas.SortingOrder) = (_canvas.SortingLayer, _canvas.SortingOrder + 1);
        }
    }

    private void Delete(string objectId)
    {
        if (_instantiatedObjects.Remove(objectId, out var deleted))
        {
            deleted.Instance.Destroy();
            deleted.Handle.Release();
        }
    }

    private sealed record StoryObjectInstance(SceneObject Instance, AssetHandle<SceneObject> Handle);
}

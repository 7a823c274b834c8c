using System.Collections;

namespace Brindlecourt.Engine;

/// <summary>Copies a live tree: what templates may set, hidden parts included, but nothing that play keeps for itself.</summary>
internal sealed class TreeCopier
{
    private readonly Dictionary<object, object> _copies = new(ReferenceEqualityComparer.Instance);

    /// <summary>A copy whose building is not finished yet, so that more can be set before its hooks run.</summary>
    public SceneObject Copy(SceneObject original)
    {
        var copy = SceneObject.StartBuilding(original.Name);
        CopyObject(original, copy);
        foreach (var (from, to) in _copies.ToArray())
        {
            if (from is Behaviour)
            {
                CopyFields(from, to);
            }
        }

        return copy;
    }

    private void CopyObject(SceneObject original, SceneObject copy)
    {
        _copies[original] = copy;
        copy.SetActive(original.IsActiveItself);
        copy.LocalPosition = original.LocalPosition;
        copy.LocalAngle = original.LocalAngle;
        copy.LocalScale = original.LocalScale;
        foreach (var component in original.Components)
        {
            if (component.IsAlive)
            {
                var twin = copy.AddComponent((Behaviour)Activator.CreateInstance(component.GetType())!);
                twin.IsEnabled = component.IsEnabled;
                _copies[component] = twin;
            }
        }

        foreach (var child in original.Children)
        {
            if (child.IsAlive)
            {
                CopyObject(child, new SceneObject(child.Name, copy));
            }
        }
    }

    private void CopyFields(object from, object to)
    {
        foreach (var field in TemplateFields.Of(from.GetType()))
        {
            field.SetValue(to, CopyValue(field.GetValue(from)));
        }
    }

    private object? CopyValue(object? value)
    {
        switch (value)
        {
            case null or string or ValueType:
                return value;
            case SceneObject or Behaviour:
                return _copies.GetValueOrDefault(value, value);
            case Array array:
                var newArray = (Array)array.Clone();
                for (var i = 0; i < newArray.Length; i++)
                {
                    newArray.SetValue(CopyValue(newArray.GetValue(i)), i);
                }

                return newArray;
            case IList list:
                var newList = (IList)Activator.CreateInstance(list.GetType())!;
                foreach (var item in list)
                {
                    newList.Add(CopyValue(item));
                }

                return newList;
        }

        // A group of settings may hold references into the tree; pictures, sounds and the like are shared.
        if (TemplateFields.Of(value.GetType()).Length == 0)
        {
            return value;
        }

        var settings = Activator.CreateInstance(value.GetType())!;
        CopyFields(value, settings);
        return settings;
    }
}

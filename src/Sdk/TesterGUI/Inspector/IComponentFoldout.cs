namespace Orlith.TesterGUI;

/// <summary>
/// The part of the page "Inspector" for one kind of component, which a <see cref="ComponentFoldoutAttribute"/> names.
/// </summary>
public interface IComponentFoldout
{
    void FillComponent(ElementFactory factory, object component);
}

namespace Orlith.TesterGUI;

/// <summary>What the page "Inspector" shows of one kind of component, named by a <see cref="ComponentFoldoutAttribute"/>.</summary>
public interface IComponentFoldout
{
    void FillComponent(ElementFactory factory, object component);
}

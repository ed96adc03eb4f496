/// <summary>A category with one small record for each quest or achievement, by its id.</summary>
public abstract class DataProgress<T>(string storageKey) : DataRecord<Dictionary<int, T>>(storageKey) where T : class
{
    protected abstract T Empty(int id);

    /// <summary>An empty record if nothing is stored; reading does not create one.</summary>
    public T GetModel(int id) => Record.GetValueOrDefault(id) ?? Empty(id);

    /// <summary>Creates the record if it is missing, then journals and saves it.</summary>
    protected void Change(int id, Action<T> change)
    {
        var model = GetModel(id);
        change(model);
        Record[id] = model;
        AddChangedData(id.ToString(), model);
        SaveRecord();
    }
}
